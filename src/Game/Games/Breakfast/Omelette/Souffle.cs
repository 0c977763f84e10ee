namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// The baby dragon breathes on the empty plate, and an omelette swells up round him, each time with one storey more. He looks out at its top, hens are lifted
/// up with it, and all of them come down again as it is eaten.
/// </summary>
sealed class Souffle(Game game, Glutton dragon)
{
    const float Ground = -350, Wide = 880, Hen = 165, Chick = 105;
    static readonly Picture[] looks = [Pictures.GiantCheese, Pictures.GiantTomato, Pictures.GiantBerry];
    // Who comes along with each of them.
    static readonly (Picture Look, float Width, float X)[][] guests =
        [[], [(Pictures.HenLaying, Hen, -265), (Pictures.HenLaying, Hen, 265)], [(Pictures.Chick, Chick, -370), (Pictures.Chick, Chick, 370)]];
    readonly List<Image> riders = [];
    Thing? food;

    public Thing Rise(int time)
    {
        var look = looks.InTurn(time);
        food = new(game, 0, Ground + Wide * look.Size.Y / look.Size.X / 2, order: 7);
        _ = new Image(food, look, width: Wide);
        foreach (var (somebody, width, x) in time < guests.Length ? guests[time] : [])
        {
            var rider = new Image(game, somebody, x, Ground, width, order: 8);
            rider.WhenTouched = () => game.Play(Effects.Squeak, speed: 1.4f);
            riders.Add(rider);
        }
        dragon.Blow();
        Settle();
        return food;
    }

    /// <summary>Somebody has had a mouthful, and at every second one he takes one, too.</summary>
    public void Sink(Bites rest, int mouthful)
    {
        if (mouthful % 2 == 0) rest.Nibble(new(0, TopAt(0)));
        Settle();
    }

    /// <summary>Everybody is as high as what is left there.</summary>
    void Settle()
    {
        dragon.LookOut(TopAt(0));
        foreach (var rider in riders) rider.MoveTo(rider.Position.X, TopAt(rider.Position.X) + 0.42f * rider.Height, 0.4f, ease: Ease.Back);
    }

    float TopAt(float x)
    {
        const float ceiling = 540, step = 12;
        var y = ceiling;
        while (y > Ground && !food!.Covers(new(x, y))) y -= step;
        return y;
    }
}
