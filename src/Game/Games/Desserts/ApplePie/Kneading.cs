namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The worm has sent his suitcase ahead. Flour, water, salt, butter, two eggs and oil slide out of it, and his toothbrush, which he wants back.</summary>
sealed class Kneading : Panel
{
    static readonly Vector2 table = new(160, -300), brushing = new(34, 132), plugged = new(205, 130);
    readonly Luggage Luggage;
    readonly Vessel Bowl;
    readonly Portion[] Portions;
    readonly Image Toothbrush, Mixer;
    readonly Content[] Looks;
    readonly Thing Hair;
    readonly Worm Up, InAir;
    readonly Particles Foam;

    public Kneading(ApplePieGame game) : base(game)
    {
        Luggage = new(this, -410, -300);
        Bowl = new(this, Ware.BowlRed, table.X, table.Y, 440, order: 2);
        Mixer = new(Luggage.Inside, MixingTool.HandMixer.Picture, plugged.X, plugged.Y, 190, order: -1) { Turn = 12 };
        Portions =
        [
            Pack(Ingredient.Flour, -205, 190), Pack(Ingredient.LittleWater, -45, 190), Pack(Ingredient.Salt, -115, 90, order: 1), Pack(Ingredient.Butter, 20, 170, order: 2),
            Pack(Ingredient.Egg, 125, 85, order: 1), Pack(Ingredient.Egg, 205, 85, order: 1), Pack(Ingredient.Oil, 95, 120),
        ];
        Toothbrush = new(Luggage.Inside, Pictures.Toothbrush, -255, 130, 60, order: 1) { Turn = 14 };
        Looks = [Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)];
        Hair = Passing(new Thing(game.Guest, order: -2));
        (Up, InAir) = (new(Hair, 0, 138), Passing(new Worm(this, table.X, table.Y + 250)));
        Foam = new(Hair, Sprays.Suds with { Width = (12, 40), Area = new(16, 6), Rate = 7 }, brushing.X - 20, brushing.Y + 45, order: 5);
        ComeLater(Luggage, Bowl);
    }

    Portion Pack(Ingredient kind, float x, float width, int order = 0) => Portion.Standing(Luggage.Inside, kind, Bowl, x, order > 0 ? 80 : 40, width, order);

    protected override async Task Steps()
    {
        Stand(pipkin: 790);
        await Game.Guest.Enter();
        await Game.Guest.Left.Bring(Luggage);
        await Luggage.Unlocked();
        Alongside(Bowl.Enter());
        Luggage.IsTipped = true;
        Alongside(Game.Guest.Left.Poke(Luggage.Corner));
        await Each(Portions, Called, Fall);
        Luggage.IsTipped = false;
        Alongside(Game.Guest.Left.DrawBack());
        await Mix();
        await Next(Bowl);
    }

    /// <summary>Taken out of the suitcase, or shaken out of it.</summary>
    Invitation<Portion> Called(IReadOnlyList<Portion> left) => Any(
        OneOf(left, goodMove: left[0]).DroppedOn(Bowl).Saying(left[0].Kind.Name),
        Luggage.PressedFor(() => left[0]).TakesBack(),
        OneOf([Luggage]).HeldFor(0.5f, () => left[0]).TakesBack());

    async Task Fall(Portion portion)
    {
        if (portion == Portions[^2]) Alongside(BringBack());         // it lay under that
        await Slide(portion);
        if (portion.Kind == Ingredient.Egg) await Balance(portion);
        await portion.Spill(bounce: 60);
    }

    /// <summary>Over the rabbit's paw, and above the bowl.</summary>
    async Task Slide(Thing thing)
    {
        if (thing.Place.X < Luggage.Corner.X)        // nobody has carried it
        {
            Luggage.Jolt();
            Game.Play(Effects.Squeak);
            await thing.MoveToPlace(Luggage.Corner + new Vector2(0, 60), 0.25f, ease: Ease.In);
        }
        thing.PutOn(this);
        thing.IsOnTop = true;
        await thing.JumpTo(table + new Vector2(0, 0.66f * Bowl.Width), 70, 0.4f, turn: -360);
    }

    /// <summary>It lands on the rim, and waits there for a tap that opens it.</summary>
    async Task Balance(Portion egg)
    {
        var side = egg == Portions[^2] ? 1 : -1;
        await egg.JumpTo(table + new Vector2(0.42f * side, 0.42f) * Bowl.Width, 60, 0.25f);
        Game.Play(Effects.EggTap);
        egg.Squash();
        await egg.Pressed().Saying(Voices.OpenIt);
        egg.Picture = Pantry.EggWhiteCrack;
        Game.Play(Effects.EggTap);
        await egg.JumpTo(table + new Vector2(0.1f * side, 0.66f) * Bowl.Width, 60, 0.25f);
    }

    /// <summary>That is his: he catches it before it can fall in, and uses it at once.</summary>
    async Task BringBack()
    {
        await Up.LookOut();
        Alongside(Slide(Toothbrush));
        await Up.MoveTo(InAir);
        Toothbrush.PutOn(Hair);
        Toothbrush.Order = 4;
        Toothbrush.ScaleTo(0.75f, 0.8f);
        Toothbrush.JumpTo(brushing, 260, 0.8f, turn: 0);
        await InAir.MoveTo(Up);
        Foam.Flows = true;
        while (true) foreach (var up in new[] { 10, -10 }) await Toothbrush.MoveTo(brushing.X, brushing.Y + up, 0.2f);
    }

    /// <summary>The mixer makes such a mess that bowl and all go into the suitcase. Whoever holds that shut feels it rattle.</summary>
    async Task Mix()
    {
        await Mixer.DroppedOn(Bowl).Saying(Voices.MixIt);
        Alongside(ShutIn());
        await Luggage.HeldFor(3, filling: part => Bowl.Mix(part, Looks, Mixer)).Saying(Voices.CloseIt);
        Luggage.Rattles = false;
        Mixer.PutOn(Luggage.Inside);
        (Mixer.Position, Mixer.Scale, Mixer.Order) = (plugged, Vector2.One, -1);
        await Luggage.Open();
        Bowl.PutOn(this);
        Bowl.ScaleTo(1, 0.5f);
        await Bowl.JumpTo(table, 250, 0.5f);
    }

    async Task ShutIn()
    {
        Mixer.PutOn(Bowl.Inside);
        Mixer.Order = 1000;
        Mixer.TurnTo(0, 0.15f);
        await Mixer.MoveTo(Bowl.Middle + new Vector2(0, 0.33f * Mixer.Height), 0.15f, ease: Ease.In);
        Bowl.PutOn(Luggage.Inside);
        Bowl.Order = 3;
        Bowl.ScaleTo(0.75f, 0.4f);
        await Bowl.JumpTo(new(0, 130), 250, 0.4f);
        await Luggage.Shut();
        Luggage.Rattles = true;
    }
}
