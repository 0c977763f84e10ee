namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A wok hangs over the sleeping dragon like a gong, and is caught on its head. Vegetables are shot into the night, burst in their own colours, and come down in the wok as slices. The child lights the first one. Then all the others climb in, and the dragon has seen how it is done.</summary>
sealed class Launching : Panel
{
    const int Pieces = 15, Bronze = 1;
    const float Left = -550;                         // the wok has a long handle, and the frog sits beside it
    static readonly Ware jade = Ware.Wok with { Back = Jade(Vessels.WokBack), Front = Jade(Vessels.WokFront) };
    static readonly Vector2 muzzle = new(325, -40);
    readonly Portion Oil;
    readonly Hanging Gong;
    readonly Image Launcher, Fuse;
    readonly Item[] Vegetables;
    readonly Content[] Heaps;
    readonly Sky Sky;

    public Launching(NoodlesGame game) : base(game)
    {
        Stove = new(this, Left, -225, NoodlesGame.Dragon);
        Wok = new(Stove, ware: jade) { IsVisible = false };
        Gong = new(this, Jade(Pictures.Gong), Left, 235, 300);
        Oil = new(this, Ingredient.Oil, Wok, -130, -300);
        _ = new Image(Launcher = new(this, Pictures.Launcher, muzzle.X, -220, 370, order: 3), Interface.Shadow, 0, -170, 400, order: -1) { LetsPressesThrough = true };
        _ = new Image(Launcher, Pictures.LauncherMouth, width: Launcher.Width, order: -2) { LetsPressesThrough = true };
        Fuse = new(Launcher, Pictures.Fuse, 0, -155, 110, order: 2);
        Vegetables = [.. Firework.All.Select((firework, i) => new Item(this, firework.Whole, 540 + 82 * i, i % 2 == 0 ? -150 : -330, firework.Whole.WidthIn(170), order: 4 + i % 2))];
        Heaps = [.. Firework.All.Select(firework => Wok.Holds(firework.Heap, 0.5f))];
        Sky = new(this, muzzle);
        ComeLater([Stove, Gong, Oil, Launcher, .. Vegetables]);
    }

    static Drawing Jade(Drawing iron) => iron.Recoloured(Palette.Iron, Palette.Teal);

    /// <summary>Both go on to the next table, with all that has come down.</summary>
    public Stove Stove { get; }
    public FryingPan Wok { get; }

    protected override async Task Steps()
    {
        Stand(pipkin: 680, guest: 70);
        await Stove.Enter();
        Game.Play(Effects.Snore);
        await Gong.ComeDown();
        await OneOf<Thing>([Gong, Stove]).Pressed().Saying(Voices.PressIt).ShownAtOnce();
        Alongside(Enter([Launcher, .. Vegetables]));
        await WakeUp();
        await Oil.Enter();
        await Task.WhenAll(Heat(), Launch());
        for (var i = 0; i < 2 * Vegetables.Length; i++)
        {
            Alongside(Sky.Rocket(i));
            await After(0.1f);
        }
        Cheer(Wok);
        await Next();
    }

    /// <summary>Nobody sleeps through that.</summary>
    async Task WakeUp()
    {
        Game.Play(Effects.Gong);
        Sky.Burst(Bronze, Gong.Position, 40);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) Alongside(friend.Jump());
        Alongside(Gong.Shake(24, 0.5f));
        Alongside(Stove.TurnOn());
        await Stove.Hop(60, 0.5f);
        Gong.ComeOff();
        Alongside(Gong.ScaleTo(new Vector2(1.4f, 0.5f), 0.3f, ease: Ease.In));
        await Gong.MoveTo(ToLocal(Wok.Bottom.Place), 0.3f, ease: Ease.In);
        Gong.Remove();
        Wok.IsVisible = true;
        Game.Play(Effects.DropPlate);
        Alongside(Stove.Squash(0.12f));
        await Wok.Wobble();
    }

    async Task Heat()
    {
        await Portion.GoIn(Oil);
        Wok.IsHot = true;
    }

    async Task Launch()
    {
        var first = await OneOf(Vegetables).DroppedOn(Launcher).Saying(Firework.All[0].Name).Quietly();
        await Load(first);
        List<Item> loaded = [first];
        await using (Allow(OneOf(Vegetables.Except(loaded)).DroppedOn(Launcher).TakesBack(), Add))
            await OneOf<Thing>([Fuse, Launcher]).Pressed().Saying(Voices.PressIt);
        var shot = Shoot([.. loaded]);
        await After(1);
        Item[] others = [.. Vegetables.Except(loaded)];
        if (others.Length > 0) await LetFollow(others);
        await shot;

        Task Add(Item another)
        {
            loaded.Add(another);
            return Load(another, before: loaded.Count - 1);
        }
    }

    /// <summary>They want to fly, too, and the dragon lights them.</summary>
    async Task LetFollow(Item[] others)
    {
        await Task.WhenAll(others.Select(Follow));
        Alongside(Launcher.ScaleTo(1.1f, 0.3f));
        await OneOf<Thing>([Fuse, Launcher, Stove]).Pressed().Saying(Voices.PressIt).ShownAtOnce();
        await Spit();
        Alongside(Launcher.ScaleTo(1, 0.2f));
        await Shoot(others);
    }

    /// <summary>One sits on the other.</summary>
    async Task Follow(Item vegetable, int before)
    {
        await After(0.25f * before);
        await Load(vegetable, before);
    }

    Firework KindOf(Item vegetable) => Firework.All[Array.IndexOf(Vegetables, vegetable)];

    /// <summary>It sticks out at the top until it is lit.</summary>
    async Task Load(Item vegetable, int before = 0)
    {
        Game.Stored.Set("vegInd", Array.IndexOf(Vegetables, vegetable));
        Game.Say(KindOf(vegetable).Name);
        vegetable.PutOn(Launcher);
        await vegetable.MoveTo(0, 330 + 60 * before, 0.2f);
        vegetable.Order = -1;
        await vegetable.MoveTo(0, 205 + 60 * before, 0.15f, ease: Ease.In);
        Game.Play(Effects.DropSoft);
        await Launcher.Squash();
    }

    /// <summary>The dragon hits the fuse.</summary>
    async Task Spit()
    {
        Game.Play(Effects.StoveOn);
        Alongside(Stove.Squash(0.06f));
        var flame = new Image(this, Interface.Flame, 0, 0, 90, order: 8) { Position = ToLocal(Stove.Switch.Place) };
        await flame.JumpTo(ToLocal(Fuse.Place), 60, 0.35f);
        flame.Remove();
    }

    async Task Shoot(params Item[] vegetables)
    {
        foreach (var vegetable in vegetables) vegetable.IsVisible = false;
        var flights = new List<Task>();
        for (var i = 1; i <= Pieces; i++)
        {
            Game.Play(Effects.Pop);
            Alongside(Launcher.Squash(0.06f, 0.2f));
            flights.AddRange(vegetables.Select(vegetable => Fly(Array.IndexOf(Vegetables, vegetable), i)));
            await After(0.1f);
        }
        await Task.WhenAll(flights);
    }

    /// <summary>Up, and down again into the wok. One of each kind never gets there.</summary>
    async Task Fly(int kind, int number)
    {
        var (random, firework) = (Game.Loop.Random, Firework.All[kind]);
        var piece = new Image(this, firework.Piece, muzzle.X, muzzle.Y, 84, order: -1);
        Alongside(piece.TurnTo(random.Next(300, 900), 1.3f));
        await piece.MoveTo(Sky.Somewhere(), 0.45f);
        Sky.Burst(kind, piece.Position, 14);
        if ((number + kind) % 3 == 0) Game.Play(Effects.StarBurst);
        piece.Order = 9;
        if (number == Pieces - 3 * kind)
        {
            Alongside((kind % 2 == 0 ? Game.Guest : Game.Pipkin).Catches(piece, firework.Back));
            return;
        }
        await piece.JumpTo(ToLocal(Wok.Bottom.ToScene(random.Next(-130, 130), random.Next(0, 40))), 40, 0.6f);
        piece.Remove();
        if (number == 1) await Heaps[kind].Rise(1.4f);
        else if (number % 4 == 0) Alongside(Wok.Jiggle());
    }
}
