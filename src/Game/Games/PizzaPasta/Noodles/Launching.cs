namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>
/// The launcher has a spring: pulled down and let go, it shoots each vegetable into the night, which bursts in its own colour, and comes down on its plate as slices.
/// At last it is the biggest rocket of all itself.
/// </summary>
sealed class Launching : Panel
{
    const int Pieces = 15;
    const float Large = 1.4f;                        // plates, and what is on them
    static readonly Vector2 launcher = new(-560, -190), muzzle = launcher + new Vector2(0, 225);
    static readonly Vector2[] places = [new(-20, -130), new(310, -130), new(145, -365), new(640, -130), new(475, -365)];
    readonly Image mortar;
    readonly Item[] plates, vegetables;
    readonly Image[] heaps;
    readonly Sky sky;
    Item? loaded;

    public Launching(NoodlesGame game) : base(game)
    {
        mortar = new(this, Pictures.Launcher, launcher.X, launcher.Y, 370, order: 3) { Scale = new(1.25f) };
        _ = new Image(mortar, Interface.Shadow, 0, -170, 400, order: -1) { LetsPressesThrough = true };
        _ = new Image(mortar, Pictures.LauncherMouth, width: mortar.Width, order: -2) { LetsPressesThrough = true };
        plates = [.. Firework.All.Select((firework, i) => Lay(firework.Served.Emptied!, places[i], Large * firework.Served.Width))];
        heaps = [.. Firework.All.Select((firework, i) => new Image(plates[i], firework.Heap, 0, 30 * Large, 178 * Large) { Scale = new(0) })];
        vegetables = [.. Firework.All.Select((firework, i) => Lay(firework.Whole, places[i], firework.Whole.WidthIn(195 * Large), order: 4))];
        foreach (var (i, vegetable) in vegetables.Index()) vegetable.Position = OnPlate(i);
        sky = Passing(new Sky(game, muzzle) { Order = Layers.Friends - 1 });
        ComeLater([mortar, .. plates, .. vegetables]);
    }

    Item Lay(Picture picture, Vector2 place, float width, int order = 1) => new(this, picture, place.X, place.Y, width, order);

    Vector2 OnPlate(int kind) => places[kind] + new Vector2(0, vegetables[kind].Extent.Y - 39);

    /// <summary>Friends are near, and all plates have room.</summary>
    protected internal override View View { get; } = new(-40, new(1.15f), 1.25f);

    protected override async Task Steps()
    {
        Stand(pipkin: -220, guest: 760);              // what falls from the sky falls between them
        Alongside(Enter(plates));
        await Enter([mortar, .. vegetables]);
        List<Task> shots = [];
        for (var left = vegetables.ToList(); left.Count > 0; left.Remove(loaded!))
        {
            await Load(await OneOf(left).DroppedOn(mortar).Saying(Firework.All[Array.IndexOf(vegetables, left[0])].Name).Quietly(shots.Count > 0));
            await using (Allow(OneOf(left.Where(vegetable => vegetable != loaded)).DroppedOn(mortar).TakesBack(), Load))
                await mortar.Flung(new(0, -70)).Saying(Voices.PullIt).Quietly(shots.Count > 0);
            mortar.PutOn(this);
            mortar.MoveTo(launcher, 0.12f, ease: Ease.Back);
            shots.Add(Shoot(loaded!));
        }
        await Task.WhenAll(shots);
        Alongside(LiftOff());
        await Next();
    }

    /// <summary>It sticks out at the top until it is lit, or until the child would rather have another one.</summary>
    async Task Load(Item vegetable)
    {
        if (loaded is { IsVisible: true } other) Alongside(Unload(other));
        loaded = vegetable;
        Game.Stored.Set("vegInd", Array.IndexOf(vegetables, vegetable));
        vegetable.PutOn(mortar);
        await vegetable.MoveTo(0, 330, 0.15f);
        vegetable.Order = -1;
        await vegetable.MoveTo(0, 205, 0.1f, ease: Ease.In);
        Play(Effects.DropSoft);
        mortar.Squash();
    }

    async Task Unload(Item vegetable)
    {
        vegetable.PutOn(this);
        vegetable.Order = 4;
        await vegetable.JumpTo(OnPlate(Array.IndexOf(vegetables, vegetable)), 80, 0.3f);
    }

    async Task Shoot(Item vegetable)
    {
        vegetable.IsVisible = false;
        await InARow(Enumerable.Range(1, Pieces), 0.05f, piece =>
        {
            Play(Effects.Pop);
            mortar.Squash(0.06f, 0.2f);
            return Fly(Array.IndexOf(vegetables, vegetable), piece);
        });
    }

    /// <summary>Up, and down again onto its plate. One of each kind never gets there.</summary>
    async Task Fly(int kind, int number)
    {
        var (random, firework) = (Game.Loop.Random, Firework.All[kind]);
        var piece = new Image(sky, firework.Piece, muzzle.X, muzzle.Y, 84) { LetsPressesThrough = true };        // up behind the friends
        piece.TurnTo(random.Next(300, 900), 1.1f);
        await piece.MoveTo(places[kind].X + random.Next(-70, 70), random.Next(330, 480), 0.4f);
        sky.Burst(kind, piece.Position, 6);
        if ((number + kind) % 3 == 0) Play(Effects.StarBurst);
        piece.PutOn(this);
        piece.Order = 9;
        if (number == Pieces - 2 * kind)
        {
            Alongside((kind % 2 == 0 ? Game.Guest : Game.Pipkin).Catches(piece, firework.Back));
            return;
        }
        await piece.JumpTo(places[kind] + new Vector2(random.Next(-60, 60), random.Next(0, 30)), 40, 0.5f).AndGone();
        heaps[kind].ScaleTo((float)number / Pieces, 0.15f);
    }

    async Task LiftOff()
    {
        Play(Effects.Whee);
        var flames = Firework.Flames with { Direction = -90, Area = new(120, 10), Rate = 60 };
        var fire = new Particles(mortar, flames, 0, -180, order: -3) { Flows = true };
        await mortar.MoveTo(launcher + new Vector2(0, 900), 0.7f, ease: Ease.In);
        fire.Flows = mortar.IsVisible = false;
        Play(Effects.Gong);
        for (var i = 0; i < 2 * vegetables.Length; i++) sky.Burst(i, sky.Somewhere(), 30);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) Alongside(friend.Jump());
    }
}
