namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Icing, cream and something on the very top. What is on the cupcake can go into the bin again.</summary>
sealed class Decorating : Panel
{
    readonly CupcakeGame game;
    readonly Dictionary<Decoration, Image> Worn = [];
    readonly Dictionary<Decoration, Tab> Bars = [];
    readonly Dispenser Machine;
    readonly Tabs Tabs;
    readonly Bin Bin;
    readonly Image ReplayButton;
    bool IsBusy;

    public Decorating(CupcakeGame game) : base(game)
    {
        this.game = game;
        Machine = new(this, 0, 0, Layers.Controls - 2);
        Bin = new(this, -780, -330);
        Tabs = new(this);
        Picture[] tanks = [.. Decoration.Flavours.Select(Dispenser.Tank)];
        Bars[Decoration.Icing] = Tabs.Add(Pictures.Icing, tanks, choice => Pipe(Decoration.Icing, choice), locked: 1);
        Bars[Decoration.Cream] = Tabs.Add(Sweets.CreamSwirlPink, tanks, choice => Pipe(Decoration.Cream, choice), locked: 1);
        Bars[Decoration.Topping] = Tabs.Add(Sweets.Cherry, Decoration.Toppings, Lay, locked: 2);
        ReplayButton = new(this, Interface.ButtonReplay, -860, -450, 105, Layers.Controls);
        Wait(Machine, Bin, ReplayButton);
    }

    Cup Cupcake => game.Chosen;
    /// <summary>Where a topping stands on what is there.</summary>
    Vector2 Top => new(0, Worn.ContainsKey(Decoration.Cream) ? Decoration.Topping.Y : 85);

    protected override async Task Steps()
    {
        Stand(y: 105, scale: 0.78f);                                 // below the shelves
        await Choose();
        Alongside(Bin.Enter());
        Allow(OneOf(Worn.Values).DroppedOn(Bin).TakesBack(), TakeOff);
        Allow(OneOf(new[] { Cupcake }.Where(_ => !IsBusy)).Pressed().TakesBack(), Peep);
        await Tabs.DecorateInTurn(Tick);
        await CloseOffers();
        await Present();
    }

    void Stand(float y, float scale)
    {
        foreach (var (friend, x) in new[] { (Game.Pipkin, -560f), (Game.Guest, 520f) })
        {
            Alongside(friend.ScaleTo(scale));
            Alongside(friend.MoveTo(x, y));
        }
    }

    /// <summary>One of the eight wants to be it.</summary>
    async Task Choose()
    {
        game.Plate.PutOn(this, 0, -370);
        game.Chosen = game.Cups[Game.Loop.Random.Next(game.Cups.Count)];
        Game.Stored.Set("Cake", 1);
        game.Serve(1.8f);
        Cupcake.Ring();
        await Cupcake.Squash();
    }

    /// <summary>Only whoever touches it knows.</summary>
    async Task Peep()
    {
        Alongside(Cupcake.ShowFace(isAwake: true));
        await Cupcake.Sing(0.6f);
        Alongside(Cupcake.ShowFace(isAwake: false));
    }

    /// <summary>The machine comes down, full of what was chosen, and the cupcake sings up the scale while it is piped.</summary>
    async Task Pipe(Decoration kind, TrayChoice choice)
    {
        Bars[kind].IsUsed = Worn.ContainsKey(kind);
        while (IsBusy) await Until(() => !IsBusy);
        IsBusy = true;
        (Machine.Colour, Machine.Position, Machine.IsVisible) = (Decoration.Flavours[choice.Index], new(0, 700), true);
        Game.Play(Effects.WhooshIn);
        await Machine.MoveTo(0, 165, 0.35f, ease: Ease.Back);
        if (Worn.Remove(kind, out var old)) old.Remove();
        var layer = new Image(Cupcake, kind.Look!.Recoloured(Palette.Pink, Machine.Colour), 0, kind.Y, kind.Width, kind.Order)
        {
            FillFrom = kind.From,
            Fill = 0,
        };
        Alongside(Cupcake.ShowFace(isAwake: true));
        await Machine.Pipe(layer, each: note => Alongside(Cupcake.Sing(0.25f, note)));
        Alongside(Cupcake.ShowFace(isAwake: false));
        Worn[kind] = layer;
        Game.Stored.Set(kind.Key, 1);
        Bars[kind].IsUsed = true;
        Settle();
        Cheer(Cupcake);
        Game.Play(Effects.WhooshOut);
        await Machine.MoveTo(0, 700, 0.3f, ease: Ease.In);
        (Machine.IsVisible, IsBusy) = (false, false);
    }

    async Task Lay(TrayChoice choice)
    {
        var kind = Decoration.Topping;
        if (Worn.Remove(kind, out var old)) old.Remove();
        Worn[kind] = await choice.FlyTo(Cupcake, Top, kind.Width, kind.Order);
        Cupcake.Ring();
        Settle();
    }

    async Task TakeOff(Image thing)
    {
        var kind = Worn.First(worn => worn.Value == thing).Key;
        Worn.Remove(kind);
        Bars[kind].IsUsed = false;
        await Bin.Swallow(thing);
        Settle();
    }

    /// <summary>What stands on top comes down, or up, with what it stands on.</summary>
    void Settle()
    {
        if (Worn.TryGetValue(Decoration.Topping, out var topping)) topping.MoveTo(Top, 0.3f, ease: Ease.Bounce);
    }

    async Task Present()
    {
        Stand(y: 150, scale: 1);
        Alongside(Tabs.Hide());
        await Bin.Leave();
        Alongside(game.Plate.MoveTo(0, -350));
        await game.Plate.ScaleTo(1.2f);
        Alongside(ReplayButton.PopUp());
        Allow(ReplayButton.Pressed().Leaves(), Game.PlayAgain);
        await Next(withCamera: true);
    }
}
