namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>What a penguin thinks chopsticks are for. Each pair gives him another idea.</summary>
sealed class Sticks : Thing
{
    static readonly (Vector2 Place, float Turn)[] ideas = [(new(26, -110), 4), (new(62, 235), 202), (new(165, -95), 35), (new(118, -72), 80)];
    readonly Character penguin;
    readonly Image[] pair;
    int idea = -1;

    public Sticks(Character penguin) : base(penguin, order: 4)
    {
        this.penguin = penguin;
        pair = [.. Enumerable.Range(0, 2).Select(_ => new Image(this, Pictures.Stick, width: 24) { Scale = Vector2.Zero })];
    }

    /// <summary>Walrus teeth, a snail's horns, drumsticks, a moustache.</summary>
    public async Task Try(int number, Picture look)
    {
        idea = number;
        var (place, turn) = ideas[number % ideas.Length];
        foreach (var (stick, side) in pair.Zip((int[])[-1, 1]))
        {
            stick.Picture = look;
            Alongside(stick.ScaleTo(1, 0.3f, ease: Ease.Back));
            Alongside(stick.TurnTo(side * turn, 0.3f));
            Alongside(stick.MoveTo(side * place.X, place.Y, 0.3f));
        }
        await After(0.35f);
        if (number == 2) await Drum();
        else Scene.Speaker.Play(number == 0 ? Effects.Gulp : Effects.Boing);
        penguin.Cheer();
        (Scene as Game)?.Pipkin.Cheer();
    }

    async Task Drum()
    {
        for (var beat = 0; beat < 8 && idea == 2; beat++)
        {
            var (stick, side) = (pair[beat % 2], beat % 2 * 2 - 1);
            Scene.Speaker.Play(Effects.Knock, speed: beat % 2 == 0 ? 1 : 1.25f);
            Alongside(stick.Wobble(side * 24, 0.25f));
            await After(0.16f);
        }
    }
}
