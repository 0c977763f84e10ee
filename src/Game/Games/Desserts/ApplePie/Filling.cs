namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>To the pieces of apple come flour, salt and the juice of a lemon.</summary>
sealed class Filling : MixingTable
{
    readonly Image suitcase;
    readonly Item lemon;
    readonly Content juice;
    readonly Particles drops;

    public Filling(ApplePieGame game) : base(game, ApplePieGame.Hat, [Pictures.HatFill.Recoloured(Palette.Sky, Palette.Honey)], Ingredient.Flour, Ingredient.Salt)
    {
        (float X, float Y)[] pieces = [(-110, 10), (100, 15), (-30, -25), (60, -30), (0, 30)];
        foreach (var (x, y) in pieces)
        {
            var apple = Bowl.Piece(Sweets.AppleChopped, 130, new(x, y));
            apple.Stand();
            apple.Order = 500 - (int)y;
        }
        suitcase = game.Suitcase;
        juice = Bowl.Heap(Pantry.OilPuddle, 0.8f);
        lemon = new(this, Sweets.LemonHalf, 560, -300, 210, order: 5);
        drops = new(lemon, Sprays.Dripping(Interface.OilDrop), 0, -90, order: -1);
        ComeLater(lemon);
    }

    protected internal override View View => View.Closer;

    protected override Task Steps()
    {
        Stand(guest: 440);                           // the spoon would hide her face
        suitcase.PutOn(this, -395, -20);             // beside her the bowl would hide it
        return base.Steps();
    }

    protected override async Task Mix(Content[] looks)
    {
        await lemon.Enter();
        await lemon.DroppedOn(Bowl).Saying(Voices.Lemon);
        await lemon.MoveToPlace(Bowl.ToScene(0, 330), 0.3f);
        Alongside(juice.Rise(2));
        for (var squeeze = 0; squeeze < 3; squeeze++)
        {
            await OneOf<Thing>([lemon, Bowl]).HeldFor(0.5f, filling: part => lemon.Scale = new(1 - 0.3f * part, 1 + 0.2f * part), doing: Squeeze)
                .Saying(Voices.SqueezeIt).Quietly(squeeze > 0);
            lemon.ScaleTo(1, 0.3f, ease: Ease.Back);
        }
        lemon.Leave();
        await new Mixing(this, MixingTool.Spoon, Bowl, 560, -180, looks) { Drive = Chase }.Run();

        void Squeeze(bool isHeld)
        {
            drops.Flows = isHeld;
            if (isHeld) Play(Effects.SqueezeBottle);
        }
    }

    /// <summary>It is the worm's hat, and he is in it. Whoever taps him makes him dive, and that stirs: where will he come up?</summary>
    async Task Chase(Action<float> mix)
    {
        const int steps = 6;
        float[] places = [130, -140, 60, -90, 150];
        foreach (var (dive, x) in places.Index())
        {
            var hole = new Around(Bowl.Inside, Bowl.Middle.Y + 70, new(95, 100), Layers.Above + 1);
            (hole.Position, hole.Scale) = (hole.Position + new Vector2(x, 0), new(1.25f));
            var worm = new Worm(hole, 0, -65);
            Alongside(worm.LookOut());
            await OneOf<Thing>([hole, Bowl]).Pressed().Saying(Voices.MixIt).ShownAtOnce();
            Alongside(worm.GoIn());
            for (var step = 1; step <= steps; step++)
            {
                mix((dive + (float)step / steps) / places.Length);
                await After(0.05f);
            }
            hole.Remove();
        }
    }

    protected internal override void TidyUp() => suitcase.PutOn(Game.Guest, ApplePieGame.AtHerSide.X, ApplePieGame.AtHerSide.Y);
}
