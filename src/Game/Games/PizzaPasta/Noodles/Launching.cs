namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>
/// The launcher has a spring: pulled down and let go, it shoots each vegetable into the night, which bursts in its own colour, and comes down on its plate as slices.
/// The dragon sleeps through all of it, and with its last snore it sends the launcher after them.
/// </summary>
sealed class Launching : Panel
{
    const int Pieces = 15;
    static readonly Vector2 dragon = new(-550, -225), launcher = new(-70, -220), muzzle = launcher + new Vector2(0, 180);
    readonly Stove stove;
    readonly Image mortar, fuse;
    readonly Item[] plates, vegetables;
    readonly Image[] heaps;
    readonly Sky sky;
    Item? loaded;
    int shots;

    public Launching(NoodlesGame game) : base(game)
    {
        stove = new(this, dragon.X, dragon.Y);
        mortar = new(this, Pictures.Launcher, launcher.X, launcher.Y, 370, order: 3);
        _ = new Image(mortar, Interface.Shadow, 0, -170, 400, order: -1) { LetsPressesThrough = true };
        _ = new Image(mortar, Pictures.LauncherMouth, width: mortar.Width, order: -2) { LetsPressesThrough = true };
        fuse = new(mortar, Pictures.Fuse, 0, -155, 110, order: 2);
        plates = [.. Firework.All.Select((firework, i) => Lay(firework.Served.Emptied!, PlaceOf(i), firework.Served.Width))];
        heaps = [.. Firework.All.Select((firework, i) => new Image(plates[i], firework.Heap, 0, 14, 143) { Scale = new(0) })];
        vegetables = [.. Firework.All.Select((firework, i) => Lay(firework.Whole, OnPlate(i), firework.Whole.WidthIn(160), order: 4))];
        sky = new(this, muzzle);
        ComeLater([stove, mortar, .. plates, .. vegetables]);
    }

    Item Lay(Picture picture, Vector2 place, float width, int order = 1) => new(this, picture, place.X, place.Y, width, order);

    /// <summary>Where the plate of each kind stands, here and while it is cooked.</summary>
    internal static Vector2 PlaceOf(int kind) => kind < 3 ? new(245 + 265 * kind, -150) : new(377 + 265 * (kind - 3), -360);
    static Vector2 OnPlate(int kind) => PlaceOf(kind) + new Vector2(0, 40);

    protected override async Task Steps()
    {
        Stand(pipkin: 690, guest: 240);
        Alongside(stove.Enter());
        Play(Effects.Snore);
        Alongside(Enter(plates));
        await Enter([mortar, .. vegetables]);
        var shots = new List<Task>();
        for (var left = vegetables.ToList(); left.Count > 0; left.Remove(loaded!))
        {
            await Load(await OneOf(left).DroppedOn(mortar).Saying(Firework.All[Array.IndexOf(vegetables, left[0])].Name).Quietly(this.shots > 0));
            await using (Allow(OneOf(left.Where(vegetable => vegetable != loaded)).DroppedOn(mortar).TakesBack(), Load))
                await mortar.Flung(new(0, -130)).Saying(Voices.PullIt).Quietly(this.shots > 0);
            mortar.PutOn(this);
            mortar.MoveTo(launcher, 0.12f, ease: Ease.Back);
            shots.Add(Shoot(loaded!, ++this.shots));
        }
        await Task.WhenAll(shots);
        await LiftOff();
        await Next(stove);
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

    /// <summary>What bursts makes the dragon hop, higher every time. It only snores.</summary>
    async Task Shoot(Item vegetable, int times)
    {
        vegetable.IsVisible = false;
        stove.Hop(18 * times, 0.5f);
        await InARow(Enumerable.Range(1, Pieces), 0.07f, piece =>
        {
            Play(Effects.Pop);
            mortar.Squash(0.06f, 0.2f);
            return Fly(Array.IndexOf(vegetables, vegetable), piece);
        });
        Play(Effects.Snore);
    }

    /// <summary>Up, and down again onto its plate. One of each kind never gets there.</summary>
    async Task Fly(int kind, int number)
    {
        var (random, firework) = (Game.Loop.Random, Firework.All[kind]);
        var piece = new Image(this, firework.Piece, muzzle.X, muzzle.Y, 84, order: -1) { LetsPressesThrough = true };
        piece.TurnTo(random.Next(300, 900), 1.1f);
        await piece.MoveTo(sky.Somewhere(), 0.4f);
        sky.Burst(kind, piece.Position, 14);
        if ((number + kind) % 3 == 0) Play(Effects.StarBurst);
        piece.Order = 9;
        if (number == Pieces - 2 * kind)
        {
            Alongside((kind % 2 == 0 ? Game.Guest : Game.Pipkin).Catches(piece, firework.Back));
            return;
        }
        await piece.JumpTo(PlaceOf(kind) + new Vector2(random.Next(-60, 60), random.Next(0, 30)), 40, 0.5f).AndGone();
        heaps[kind].ScaleTo((float)number / Pieces, 0.15f);
    }

    /// <summary>A spark flies out of its nose, and that was the biggest rocket of all.</summary>
    async Task LiftOff()
    {
        Play(Effects.StoveOn);
        stove.Squash(0.1f);
        var spark = new Image(this, Interface.Flame, 0, 0, 90, order: 8) { Position = ToLocal(stove.Switch.Place) };
        await spark.JumpTo(ToLocal(fuse.Place), 60, 0.3f).AndGone();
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
