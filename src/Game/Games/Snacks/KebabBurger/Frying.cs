namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>
/// In a circus somebody leaps through a burning hoop, and here it's the kebabs: an elephant oils it, and up they go on the lion's stand, through the flames on
/// Pipkin's hat, and onto their plate. After the third of them leaps a lion, who wanted it, and with the last one all of them, once more.
/// </summary>
sealed class Frying(KebabBurgerGame game) : Panel<KebabBurgerGame>(game)
{
    const float Large = 2.1f;                        // what leaps is what everybody looks at
    static readonly Vector2[] heap = [new(-142, 42), new(142, 42), new(-122, 92), new(122, 92), new(0, 142)];        // no higher, or it would hide the lion
    readonly Dictionary<Food, Vector2> places = game.Kebabs.ToDictionary(static kebab => kebab, static kebab => kebab.Position);         // on the dish

    /// <summary>There is more tent than ring.</summary>
    protected internal override View View => new(-250, new(1.4f), 0.9f);

    protected override async Task Steps()
    {
        _ = new Image(this, Pictures.RingRim, 0, -482, 1960, order: 9) { LetsPressesThrough = true };
        var stand = new Item(this, Pictures.LionStand, -590, -350, 430, order: 10) { IsLoose = false };
        var hoop = new FireHoop(this, Game.Pipkin, 0, 128);
        var elephant = new Sprayer(this, -590, -135);
        ComeLater(stand, elephant);
        Game.Pipkin.PutOn(this, 0, -300);
        (Game.Pipkin.Scale, Game.Pipkin.Order) = (new(0.8f), 3);
        Stand(guest: 610);
        Alongside(Game.Guest.Enter());
        await Enter(stand, elephant);
        await OneOf<Thing>([elephant, stand, hoop]).Pressed().Saying(Voices.Oil);
        await elephant.Spray(hoop);
        Alongside(elephant.JumpTo(new(-1500, 0), 300, 0.6f).AndGone());
        await hoop.TurnedOn();
        await Fetch(600, -395, scale: 0.95f);
        var leaps = new List<Task>();
        foreach (var kebab in Game.Kebabs) kebab.Looks = [Mains.KebabRollFried];
        for (var left = Game.Kebabs.ToList(); left.Count > 0;)
        {
            var kebab = await OneOf(left).DroppedOn(stand).Saying(Voices.Kebab).Quietly(leaps.Count > 0);
            left.Remove(kebab);
            kebab.PutOn(this);
            kebab.Order = 11;
            kebab.ScaleTo(Large, 0.25f);
            await kebab.JumpTo(stand.Position + new Vector2(0, 130), 150, 0.25f);
            stand.Squash();
            await kebab.DroppedOn(hoop).OrPressed(kebab, stand, hoop).Saying(Voices.FryIt).Quietly(leaps.Count > 0);
            leaps.Add(left.Count > 0 ? Leap(kebab, leaps.Count + 1) : LeapAll(kebab));
        }
        await Task.WhenAll(leaps);
        await hoop.TurnedOff();
        stand.Leave();
        await Next(Dish);

        async Task Leap(Food kebab, int number)
        {
            const int third = 3;
            await hoop.Leaps(kebab, () => kebab.Part = 1);
            if (number == third) Alongside(Follow());
            await kebab.JumpOnto(Dish, places[kebab].X, places[kebab].Y, height: 130, turn: 360);
        }

        // Up from their plate hop the others, and behind each other they fly through the flames, and land on each other.
        async Task LeapAll(Food last)
        {
            await Task.WhenAll(leaps);
            Food[] all = [last, .. Game.Kebabs.Except([last])];
            Play(Effects.DrumRoll);
            await InARow(all.Skip(1), 0.04f, async kebab =>
            {
                kebab.PutOn(this);
                kebab.Order = 11;
                kebab.ScaleTo(Large, 0.3f);
                await kebab.JumpTo(stand.Position + new Vector2(0, 130), 420, 0.35f, turn: -360);
            });
            await InARow(all.Index(), 0.1f, async kebab =>
            {
                var (i, one) = kebab;
                await hoop.Leaps(one, () => one.Part = 1);
                one.Order = 2 + i;
                await one.JumpOnto(Dish, heap[i].X, heap[i].Y, height: 130, turn: 360);
                Dish.Squash(0.05f, 0.3f);
            });
        }

        // Mine! He comes out of it a little darker, and with a mane that stands on end.
        async Task Follow()
        {
            var (lion, home) = (Game.Guest, Game.Guest.Position);
            lion.IsOnItsFeet = false;
            await hoop.Leaps(lion, () =>
            {
                foreach (var part in Game.Singe()) Passing(part);
            });
            lion.PutOn(Game);
            lion.Order = Layers.Friends;
            await lion.JumpTo(home, 200, 0.5f, turn: 360);
            (lion.Turn, lion.IsOnItsFeet) = (0, true);
            Play(Effects.Kettle);
            lion.OpenMouth(1.2f);
        }
    }

    protected internal override void TidyUp()
    {
        foreach (var (kebab, place) in places)
        {
            kebab.PutOn(Dish, place.X, place.Y);
            kebab.Turn = 0;
        }
        Game.Pipkin.ComeBack(Game, -500);
    }
}
