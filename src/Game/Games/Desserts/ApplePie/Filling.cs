namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The child shakes a fir: flour, salt and a lemon fall into the apples, and snow onto everybody. The lemon is squeezed, and the worm stirs.</summary>
sealed class Filling : Panel<ApplePieGame>
{
    readonly Image suitcase;
    readonly Vessel hat;
    readonly Fir fir;
    readonly Portion[] hidden;
    readonly Item lemon;
    readonly Content[] apples;
    readonly Content mixture, juice;
    readonly Particles drops;

    public Filling(ApplePieGame game) : base(game)
    {
        hat = new(this, ApplePieGame.Hat, 0, -275, 600, order: 2);
        fir = new(this, new(0, -190));
        hidden = [new(fir, Ingredient.Flour, hat, 90, -85, 150), new(fir, Ingredient.Salt, hat, -75, 45, 100)];
        lemon = new(fir, Sweets.LemonHalf, 0, 300, 150, order: 3) { HasShadow = false };
        foreach (var thing in (Item[])[.. hidden, lemon]) thing.LetsPressesThrough = true;
        foreach (var load in fir.Snow) Passing(load);
        (float X, float Y)[] pieces = [(-110, 10), (100, 15), (-30, -25), (60, -30), (0, 30)];
        apples = [.. pieces.Select(place => hat.Piece(Sweets.AppleChopped, 160, new(place.X, place.Y)))];
        foreach (var apple in apples)
        {
            apple.Stand();
            apple.Order = 500 - (int)apple.Position.Y;
        }
        suitcase = game.Suitcase;
        mixture = hat.Fill(Pictures.HatFill.Recoloured(Palette.Sky, Palette.Honey));
        juice = hat.Heap(Pantry.OilPuddle, 0.8f);
        drops = new(lemon, Sprays.Dripping(Interface.OilDrop), 0, -90, order: -1);
        ComeLater(hat, fir);
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 480);
        suitcase.PutOn(this, -395, -20);             // beside him the hat would hide it
        Alongside(Game.Guest.Enter());
        await hat.Enter();
        await fir.PopUp();
        await Shake();
        await Squeeze();
        await new Mixing(this, MixingTool.Spoon, hat, 560, -180, mixture) { Drive = Chase }.Run();
        await Next(hat);
    }

    /// <summary>The lemon sits at the very top, as if it were a star.</summary>
    async Task Shake()
    {
        foreach (var (number, next) in hidden.Index())
        {
            await fir.Shaken.Saying(next.Kind.Name).Quietly(number > 0);
            Alongside(fir.ShakeOnto(number > 0 ? Game.Guest : Game.Pipkin));
            Alongside(next.Plunge(100, 0.5f));
        }
        await fir.Shaken.Saying(Voices.Lemon);
        Alongside(fir.ShakeOnto(Game.Pipkin));
        lemon.PutOn(this);
        (lemon.Order, lemon.LetsPressesThrough) = (5, false);
        lemon.ScaleTo(1.4f, 0.5f);
        await lemon.JumpTo(ToLocal(hat.ToScene(0, 330)), 100, 0.5f, turn: 360);
        fir.ScaleTo(0, 0.4f, delay: 0.5f);
    }

    async Task Squeeze()
    {
        Alongside(juice.Rise(2));
        for (var squeeze = 0; squeeze < 3; squeeze++)
        {
            await OneOf<Thing>([lemon, hat]).HeldFor(0.5f, filling: part => lemon.Scale = 1.4f * new Vector2(1 - 0.3f * part, 1 + 0.2f * part), doing: Drip)
                .Saying(Voices.SqueezeIt).Quietly(squeeze > 0);
            lemon.ScaleTo(1.4f, 0.3f, ease: Ease.Back);
        }
        lemon.Leave();

        void Drip(bool isHeld)
        {
            drops.Flows = isHeld;
            if (isHeld) Play(Effects.SqueezeBottle);
        }
    }

    /// <summary>It is the worm's hat, and he is in it. Whoever taps him makes him dive, and that stirs: where will he come up? Wherever he was, apples are golden.</summary>
    async Task Chase(Action<float> mix)
    {
        const int steps = 6;
        float[] places = [130, -140, 60, -90, 150];
        foreach (var (dive, x) in places.Index())
        {
            var hole = new Around(hat.Inside, hat.Middle.Y + 70, new(95, 100), Layers.Above + 1);
            (hole.Position, hole.Scale) = (hole.Position + new Vector2(x, 0), new(1.25f));
            var worm = new Worm(hole, 0, -65);
            Alongside(worm.LookOut());
            await OneOf<Thing>([hole, hat]).Pressed().Saying(Voices.MixIt).ShownAtOnce();
            Alongside(worm.GoIn());
            for (var step = 1; step <= steps; step++)
            {
                mix((dive + (float)step / steps) / places.Length);
                await After(0.05f);
            }
            hole.Remove();
            apples[dive].Picture = Pictures.GoldenApple;
            apples[dive].Punch(0.3f, 0.3f);
            Game.Celebration.Burst(apples[dive].Place, 4 + 3 * dive);
        }
    }

    protected internal override void TidyUp() => suitcase.PutOn(Game.Guest, ApplePieGame.AtHisSide.X, ApplePieGame.AtHisSide.Y);
}
