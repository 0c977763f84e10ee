namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Chocolate is chosen and melts over hot water, until it is a mirror.</summary>
sealed class Melting : Panel<BonbonsGame>
{
    readonly Vessel Bowl;
    readonly Item[] Bars;
    readonly Content Pieces, Melted;
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Water;
    readonly Mirror Mirror;

    public Melting(BonbonsGame game) : base(game)
    {
        Bowl = new(this, Ware.Bowl(Palette.Pink), 0, -230, 460);
        Melted = Bowl.Holds(Palette.Chocolate);
        Pieces = Bowl.Holds(Pictures.Pieces, 0.9f);
        Mirror = new(Bowl, Game.Guest);
        Bars = [Bar(0, -640, -250), Bar(1, -400, -310), Bar(2, 470, -290)];
        Stove = new(this, -250, -260);
        Pot = new(Stove);
        Water = new(this, Ingredient.Water, Pot, 560, -250);
        ComeLater([Bowl, Stove, Water, .. Bars]);
    }

    Item Bar(int kind, float x, float y) => new(this, Chocolate.Kinds[kind].Bar, x, y, 210);

    protected override async Task Steps()
    {
        Stand(pipkin: -300);
        Game.Guest.IsVisible = true;
        await Enter([Bowl, .. Bars]);
        await Break(await OneOf(Bars).DroppedOn(Bowl).Saying(Voices.Chocolate));
        await using (Allow(OneOf(Bars).DroppedOn(Bowl), Break)) await Next();
        Leave([Bowl, .. Bars]);

        Stand(pipkin: -720);
        await Enter(Stove, Water);
        await Portion.GoIn(Water);
        await Stove.TurnedOn();
        Bowl.Position = new(560, -250);
        await Bowl.Enter();
        await Bowl.DroppedOn(Pot).Saying(Voices.PutItIn);
        await Melt();
        await Stove.TurnedOff();
        await LiftOff();
        await Admire();
        await Next();
    }

    /// <summary>Its pieces tumble into the bowl, in place of what was there.</summary>
    async Task Break(Item bar)
    {
        Game.Choose(Array.IndexOf(Bars, bar));
        await Pieces.FadeTo(0, 0.2f);
        Pieces.StandAt(0);
        (Pieces.Opacity, Pieces.Picture) = (0, Game.Chocolate.Of(Pictures.Pieces));
        await new Pieces(Game.Chocolate.Of(Pantry.ChocolatePiece)).Run(bar, Bowl, Pieces);
        await bar.GoHome();
    }

    async Task Melt()
    {
        const float seconds = Machine.Seconds;
        Bowl.PutOn(Pot.Inside);
        Bowl.Order = 500;
        Bowl.ScaleTo(0.8f, 0.4f);
        await Bowl.MoveTo(Pot.Middle + new Vector2(0, 60), 0.4f);
        Melted.Picture = Vessels.BowlFill.Recoloured(Palette.Sky, Game.Chocolate.Colour);
        Alongside(Melted.Rise(seconds));
        Pieces.ScaleTo(new Vector2(0.9f, 0.1f), seconds, ease: Ease.In);
        Pieces.FadeTo(0, 1, delay: seconds - 1);
        Alongside(Game.Guest.SniffAt(Bowl));
        await Pot.Cook();
    }

    async Task LiftOff()
    {
        Bowl.PutOn(this);
        Bowl.ScaleTo(1.3f, 0.6f);
        Leave(Stove);
        await Bowl.JumpTo(new(0, -235), 200, 0.6f);
        Game.Play(Effects.DropPlate);
        Bowl.Squash();
    }

    /// <summary>She leans closer and closer, until her nose is in it. It suits her!</summary>
    async Task Admire()
    {
        const float high = 125;
        var cat = Game.Guest;
        Mirror.Shine(Game.Chocolate);
        cat.ScaleTo(1.25f, 0.6f);
        await cat.MoveTo(0, high, 0.6f);
        await PreenHerself();
        foreach (var y in new[] { 85, 52, 22 }) await cat.MoveTo(0, y, 0.3f, ease: Ease.InOut);
        Alongside(Mirror.Ripple(Game.Chocolate.Of(Pictures.Ripple)));
        Alongside(Game.Dab(cat));
        await After(0.3f);
        Alongside(ComeUp());

        async Task ComeUp()
        {
            await cat.MoveTo(0, high, 0.5f, ease: Ease.Back);
            cat.Cheer(3);
            await PreenHerself();
        }
    }

    async Task PreenHerself()
    {
        Game.Play(Effects.Sparkle);
        foreach (var turn in new[] { 8, -8, 0 }) await Game.Guest.TurnTo(turn, 0.25f, ease: Ease.InOut);
    }
}
