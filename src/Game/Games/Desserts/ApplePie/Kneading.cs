namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>
/// The worm has sent his suitcase ahead. Flour, water, salt, butter, two eggs and oil shoot out of it, and his toothbrush, which he wants back. Shut again it drives to and
/// fro with everybody on it, and the sleepers shake the dough.
/// </summary>
sealed class Kneading : Panel
{
    const float Large = 1.2f, Far = 540, Apart = 150;              // from one sleeper to the next
    static readonly Vector2 table = new(240, -285), platform = new(-405, -270), track = new(0, -158), brushing = new(34, 132), plugged = new(205, 130);
    readonly Luggage luggage;
    readonly Vessel bowl;
    readonly Portion[] portions;
    readonly Image toothbrush, mixer;
    readonly Content[] looks;
    readonly Thing hair;
    readonly Worm up, inAir;
    readonly Particles foam;
    readonly Image rails;
    readonly Thing trolley;
    readonly Image[] wheels;
    int sprung, bumps;
    float way;
    bool isRiding;

    public Kneading(ApplePieGame game) : base(game)
    {
        luggage = new(this, platform.X, platform.Y) { Scale = new(Large) };
        bowl = new(this, ApplePieGame.Gondola, table.X, table.Y, 540, order: 2);
        mixer = new(luggage.Inside, MixingTool.HandMixer.Picture, plugged.X, plugged.Y, 190, order: -1) { Turn = 12 };
        portions =
        [
            Pack(Ingredient.Flour, -205, 190), Pack(Ingredient.LittleWater, -45, 190), Pack(Ingredient.Salt, -115, 90, order: 1), Pack(Ingredient.Butter, 20, 170, order: 2),
            Pack(Ingredient.Egg, 125, 85, order: 1), Pack(Ingredient.Egg, 205, 85, order: 1), Pack(Ingredient.Oil, 95, 120),
        ];
        toothbrush = new(luggage.Inside, Pictures.Toothbrush, -255, 130, 60, order: 1) { Turn = 14 };
        looks = [bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough)];
        hair = Passing(new Thing(game.Guest, order: -2));
        (up, inAir) = (new(hair, 0, 138), Passing(new Worm(this, table.X, table.Y + 250)));
        foam = new(hair, Sprays.Suds with { Width = (12, 40), Area = new(16, 6), Rate = 7 }, brushing.X - 20, brushing.Y + 45, order: 5);
        rails = new(this, Pictures.Rails, 0, -462, 1920) { IsFixed = true };
        trolley = new(luggage, 0, -160, order: 3);
        _ = new Image(trolley, Pictures.Trolley, width: 720);
        wheels = [.. new[] { -225, 225 }.Select(x => new Image(trolley, Pictures.Wheel, x, -38, 122, order: 1))];
        ComeLater(luggage, bowl, rails, trolley);
    }

    Portion Pack(Ingredient kind, float x, float width, int order = 0) => Portion.Standing(luggage.Inside, kind, bowl, x, order > 0 ? 80 : 40, width, order);

    protected override async Task Steps()
    {
        Stand(pipkin: 790);
        await Game.Guest.Enter();
        await Game.Guest.Left.Bring(luggage);
        await luggage.Unlocked();
        Alongside(bowl.Enter());
        luggage.IsTipped = true;
        await Each(portions, Called, Fall);
        luggage.IsTipped = false;
        await Mix();
        await Next(bowl);
    }

    /// <summary>Taken out of the suitcase, or shaken out of it.</summary>
    Invitation<Portion> Called(IReadOnlyList<Portion> left) => Any(
        OneOf(left, goodMove: left[0]).DroppedOn(bowl).Saying(left[0].Kind.Name),
        OneOf(left).MeantBy(luggage),
        OneOf([luggage]).HeldFor(0.5f, () => left[0]).TakesBack());

    async Task Fall(Portion portion)
    {
        if (portion == portions[^2]) Alongside(BringBack());         // it lay under that
        await Slide(portion);
        if (portion.Kind == Ingredient.Egg) await Balance(portion);
        await portion.Spill(bounce: 60);
    }

    /// <summary>It was packed on a spring: out it shoots, higher each time, and comes down above the bowl.</summary>
    async Task Slide(Thing thing)
    {
        var isCarried = thing.Place.X > luggage.Corner.X;
        thing.PutOn(this);
        thing.IsOnTop = true;
        if (!isCarried)
        {
            luggage.Jolt();
            Play(Effects.Boing, speed: 0.8f + 0.07f * ++sprung);
        }
        await thing.JumpTo(table + new Vector2(0, 0.66f * bowl.Width), isCarried ? 70 : 120 + 45 * sprung, isCarried ? 0.4f : 0.55f, turn: isCarried ? null : -360);
        thing.Turn = 0;
    }

    /// <summary>It lands on the rim, and waits there for a tap that opens it.</summary>
    async Task Balance(Portion egg)
    {
        var side = egg == portions[^2] ? 1 : -1;
        await egg.JumpTo(table + new Vector2(0.4f * side, 0.35f) * bowl.Width, 60, 0.25f);
        Play(Effects.EggTap);
        egg.Squash();
        await Any(egg.Pressed(), bowl.PressedFor<Thing>(() => egg).TakesBack()).Saying(Voices.OpenIt);
        egg.Picture = Pantry.EggWhiteCrack;
        Play(Effects.EggTap);
        await egg.JumpTo(table + new Vector2(0.1f * side, 0.66f) * bowl.Width, 60, 0.25f);
    }

    /// <summary>That is his: he catches it before it can fall in, and uses it at once.</summary>
    async Task BringBack()
    {
        await up.LookOut();
        Alongside(Slide(toothbrush));
        await up.MoveTo(inAir);
        toothbrush.PutOn(hair);
        toothbrush.Order = 4;
        toothbrush.ScaleTo(0.75f, 0.8f);
        toothbrush.JumpTo(brushing, 260, 0.8f, turn: 0);
        await inAir.MoveTo(up);
        foam.Flows = true;
        while (true) foreach (var up in new[] { 10, -10 }) await toothbrush.MoveTo(brushing.X, brushing.Y + up, 0.2f);
    }

    /// <summary>The mixer makes such a mess that bowl and all go into the suitcase. All aboard: the child drives it over the sleepers, and that mixes.</summary>
    async Task Mix()
    {
        await mixer.DroppedOn(bowl).Saying(Voices.MixIt);
        await ShutIn();
        Character[] riders = [Game.Guest, Game.Pipkin];
        var places = riders.ToDictionary(static rider => rider, static rider => rider.Position);
        foreach (var (number, rider) in riders.Index()) Alongside(rider.GetOn(luggage, new(300 * number - 150, 370), 0.72f, order: -4));
        Alongside(rails.PopUp());
        Alongside(trolley.PopUp());
        Play(Effects.Whistle);
        luggage.ScaleTo(1.1f);
        await luggage.MoveTo(track, 0.45f);
        isRiding = true;
        await luggage.RubbedOn(luggage, 2600, filling: part => bowl.Mix(part, looks, mixer)).Saying(Voices.MixIt).ShownAtOnce();
        isRiding = luggage.Rattles = rails.IsVisible = trolley.IsVisible = false;
        foreach (var rider in riders) Alongside(rider.GetOn(Game, places[rider], 1, Layers.Friends));
        luggage.ScaleTo(Large);
        await luggage.MoveTo(platform, 0.35f);
        mixer.PutOn(luggage.Inside);
        (mixer.Position, mixer.Scale, mixer.Order) = (plugged, Vector2.One, -1);
        await luggage.Open();
        bowl.PutOn(this);
        bowl.ScaleTo(1, 0.5f);
        await bowl.JumpTo(table, 250, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        if (!isRiding || Game.Loop.Pointer is not { Held: { } held, Place: var finger } || !held.IsPartOf(luggage)) return;
        var before = luggage.Position.X;
        luggage.Position = track with { X = float.Lerp(before, Math.Clamp(finger.X, -Far, Far), Ease.Follow(8 * seconds)) };
        var gone = luggage.Position.X - before;
        foreach (var wheel in wheels) wheel.Turn -= float.RadiansToDegrees(gone / wheel.Extent.X);
        if ((way += MathF.Abs(gone)) > Apart) Bump();
    }

    /// <summary>Ta-dum! Whoever sits on it flies higher each time.</summary>
    void Bump()
    {
        way = 0;
        Play(Effects.Knock, speed: bumps++ % 2 == 0 ? 0.8f : 1);
        luggage.Hop(20, 0.2f);
        foreach (var rider in (Character[])[Game.Guest, Game.Pipkin])
        {
            rider.Hop(MathF.Min(250, 30 + 15 * bumps), 0.35f);
            rider.Smile();
        }
    }

    async Task ShutIn()
    {
        mixer.PutOn(bowl.Inside);
        mixer.Order = Layers.Above;
        mixer.TurnTo(0, 0.15f);
        await mixer.MoveTo(bowl.Middle + new Vector2(0, 0.33f * mixer.Height), 0.15f, ease: Ease.In);
        bowl.PutOn(luggage.Inside);
        bowl.Order = 3;
        bowl.ScaleTo(0.75f, 0.4f);
        await bowl.JumpTo(new(0, 130), 250, 0.4f);
        await luggage.Shut();
        luggage.Rattles = true;
    }
}
