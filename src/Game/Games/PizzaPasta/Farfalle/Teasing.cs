namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>
/// A blossom as wide as the table, and butterflies carry all that belongs into it. Behind it is a cat who can't help it: wherever the child dangles a feather she leaps, and
/// down it falls. With a mixer in her paw she chases the feather round and round.
/// </summary>
sealed class Teasing : Panel
{
    const float Beside = 330, Beyond = 430, Lair = 560, Rubbed = 2600, Wide = 1060;        // Beyond: nothing hangs before her face there
    static readonly Vector2[] places = [new(-570, 240), new(-330, 290), new(-90, 240)];       // of the mixers
    static readonly Vector2[] rim = [new(-500, 250), new(500, 270), new(-330, 330), new(330, 345), new(0, 370)];
    static readonly Palette[] wings = [Palette.Butter, Palette.Pink, Palette.Sky, Palette.Orange, Palette.Plum];
    readonly List<Image> carriers = [];
    readonly Vessel bowl;
    readonly Portion[] portions;
    readonly Mixing[] mixers;
    readonly Feather feather;
    readonly Rope thread;
    Item? whisk;                                     // in her paw
    bool isHunting;
    int leaps, visitors;

    public Teasing(FarfalleGame game) : base(game)
    {
        bowl = new(this, Ware.Bowl(Palette.Pink, Pictures.BlossomFront), -60, -425, Wide, order: 2);
        portions = [Hang(Ingredient.Flour, -560, 255), Hang(Ingredient.LittleWater, -310, 250), Hang(Ingredient.Salt, -95, 145), Hang(Ingredient.Egg, 55, 135),
            Hang(Ingredient.Egg, 205, 135)];
        Content[] looks = [bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough)];
        mixers = [.. MixerGrid.Mixers.Zip(places, (kind, place) => new Mixing(this, kind, bowl, place.X, place.Y, looks) { Splash = Pantry.FlourPuff, Drive = Chase })];
        feather = Passing(new Feather(this, -440, 190) { HasShadow = false });
        thread = new(game, Palette.Berry, 5);
        ComeLater([bowl, .. portions, feather]);
    }

    Portion Hang(Ingredient kind, float x, float width)
    {
        var portion = Portion.Standing(this, kind, bowl, x, 175, width);
        portion.HasShadow = false;
        carriers.Add(new(portion, Garden.Butterfly.Recoloured(Palette.Plum, wings[carriers.Count]), 0, portion.Extent.Y - 20, 150, order: 3) { LetsPressesThrough = true });
        return portion;
    }

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Game.Stored.Set(MixerGrid.Key, 0);
        Stand(pipkin: -1500);
        Alongside(Game.Guest.Enter());
        await Enter([bowl, .. portions]);
        await Dangle();
        await Each(portions, left => Tease(left, static portion => portion.Kind.Name).Quietly(left.Count < portions.Length), Bat);
        await Mix();
        await Catch();
        await Next();
    }

    /// <summary>Where the feather is, the cat is. She comes for a finger, too.</summary>
    Invitation<T> Tease<T>(IReadOnlyList<T> things, Func<T, Sound> words) where T : Thing =>
        Any([.. things.Select(thing => feather.DroppedOn(OneOf([thing])).Saying(words(thing))), OneOf(things).Pressed().Saying(words(things[0]))]);

    async Task Dangle()
    {
        thread.Hold(feather);
        await feather.PopUp();
        isHunting = true;
    }

    async Task Bat(Portion portion)
    {
        portion.NameAloud();
        Alongside(Leap(portion.Place));
        await After(0.25f);
        var side = MathF.Sign(portion.Place.X - bowl.Place.X);
        portion.Home = (this, portion.Position);
        carriers[Array.IndexOf(portions, portion)].FadeTo(0, 0.2f);
        await portion.JumpTo(bowl.Position + new Vector2(130 * side, 560), 90, 0.4f, turn: 360 * side);
        portion.Turn = 0;
        Alongside(Visit(visitors++));
        bowl.Squash(0.03f * visitors, 0.4f);
        Alongside(portion.Give());                   // the mixer waits for that, not the child
    }

    /// <summary>Dough that will have wings is visited by whoever has some already.</summary>
    async Task Visit(int number)
    {
        var butterfly = new Image(bowl, Garden.Butterfly.Recoloured(Palette.Plum, wings[number]), 1500 * (number % 2 - 0.5f), 800, 170, order: 3) { LetsPressesThrough = true };
        butterfly.TurnTo(-20 * MathF.Sign(rim[number].X), 0.9f);
        await butterfly.MoveTo(rim[number], 0.9f, ease: Ease.InOut);
        for (; ; await After(1.5f)) butterfly.Squash(0.3f, 0.5f);
    }

    async Task Leap(Vector2 place)
    {
        var lure = place + new Vector2(0, 170);      // above it
        feather.Lure = lure;
        await After(0.12f);
        var (cat, arm) = (Game.Guest, Game.Guest.ArmTowards(place));
        leaps++;
        cat.OpenMouth(0.6f);
        cat.Hop(80);
        await arm.Poke(place, 0.25f);
        Play(Effects.Boing);
        Alongside(arm.DrawBack());
        if (feather.Lure == lure) feather.Lure = null;
        leaps--;
    }

    async Task Mix()
    {
        Item[] tools = [.. mixers.Select(static mixing => mixing.Tool)];
        foreach (var one in tools) Alongside(one.PopUp());       // no thread across the faces
        var tool = await Tease(tools, static _ => Voices.ChooseOne);
        var chosen = Array.IndexOf(tools, tool);
        Game.Stored.Set(MixerGrid.Key, chosen);
        foreach (var other in tools) if (other != tool) other.Leave();
        Alongside(Leap(tool.Place));
        whisk = tool;
        await mixers[chosen].Mix();
        whisk = null;
        Alongside(Game.Guest.Left.DrawBack());
        tool.Leave();
        Cheer(bowl);
    }

    async Task Chase(Action<float> show) => await OneOf<Thing>([feather, bowl]).RubbedOn(bowl, Rubbed, filling: show).Saying(Voices.MixIt);

    async Task Catch()
    {
        (isHunting, Game.Guest.Turn) = (false, 0);
        Alongside(thread.LetGo());
        await feather.JumpOnto(Game.Guest, -20, -178, scale: 0.53f, turn: 75);
        Game.Guest.Cheer(3);
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < carriers.Count; i++) carriers[i].Scale = new(0.65f + 0.35f * MathF.Abs(MathF.Sin(9 * Game.Clock.Now + i)), 1);
        if (!isHunting || leaps > 0) return;
        var cat = Game.Guest;
        var way = (whisk is null && feather.IsAway ? Math.Clamp(feather.Place.X + Beside, Beyond, Lair) : Lair) - cat.Position.X;
        cat.Position += new Vector2(way * Ease.Follow(12 * seconds), 0);
        cat.Turn = Math.Clamp(-0.04f * way, -14, 14);
        if (whisk is not null) cat.Left.Creep(whisk.ToScene(0, 0.7f * whisk.Extent.Y), 1);
    }
}
