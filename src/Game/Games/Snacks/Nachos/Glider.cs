namespace Pipkin.Games.Snacks.Nachos;

/// <summary>What belongs into the volcano sails above it under a paper umbrella. A touch shuts that, and down it comes on its head.</summary>
sealed class Glider : Thing
{
    const float Wide = 330;
    readonly Vessel crater;
    readonly Image paper;

    public Glider(Panel panel, Portion load, Vessel crater, float x, float y) : base(panel, x, y, order: 3)
    {
        (this.crater, Scale) = (crater, new(0.8f));
        paper = new(this, Pictures.Parachute, 0, load.Height / 2 + 0.1f * Wide, Wide, order: -1) { LetsPressesThrough = true };
        load.PutOn(this, 0, 0);
        (load.IsVisible, load.HasShadow, IsVisible) = (true, false, false);
        load.Asks = static load => load.Pressed();
        load.Gives = Drop;
    }

    async Task Drop(Portion load)
    {
        Play(Effects.Whistle, speed: 1.2f);
        paper.PutOn(Parent!);                        // both are still on their way, perhaps
        paper.ScaleTo(paper.Scale * new Vector2(0.2f, 1), 0.2f);
        paper.MoveTo(paper.Position + new Vector2(0, 900), 0.7f, ease: Ease.In);
        load.PutOn(Parent!);
        load.IsOnTop = true;
        load.TurnTo(180, 0.35f);
        await load.MoveToPlace(crater.ToScene(crater.Middle + new Vector2(0, 190)), 0.35f, ease: Ease.In);
        await load.Spill();
    }

    protected override void Advance(float seconds) => Turn = 7 * MathF.Sin(1.9f * Scene.Clock.Now);
}
