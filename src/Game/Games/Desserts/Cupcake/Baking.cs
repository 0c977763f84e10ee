namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Behind the oven's window eight cupcakes puff up and sing. When the door opens, nobody has sung.</summary>
sealed class Baking : Panel
{
    const float Size = 0.95f, Close = 2.5f;
    static readonly Masonry organ = new(Pictures.Organ, Appliances.OvenLight, Pictures.OrganDoorClosed, Pictures.OrganDoorOpen) { Rack = Appliances.OvenRack };
    readonly CupcakeGame game;
    readonly Oven Oven;
    readonly Pipes Pipes;
    readonly Item Rack;

    public Baking(CupcakeGame game) : base(game)
    {
        this.game = game;
        Oven = new(this, -380, -92, organ) { Scale = new(Size), Pushed = SingAlong };
        Pipes = new(Oven);
        Rack = new(this, Vessels.CoolingRack, 480, -300, 800);
        Wait(Oven, Rack);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 110));
        Alongside(Game.Guest.SlideTo(x: 610));
        Serve(480, -290, scale: 0.85f);
        await Oven.Enter();
        Alongside(Pipes.RunUp());
        Allow(OneOf(Pipes.All).Played().TakesBack(), Pipes.Toot);
        await Oven.OpensFor(Dish);
        await Oven.Door.Closed();
        await Oven.TurnedOn(Voices.BakeIt);
        await game.ListenTo(Sing);
        Alongside(Oven.TurnOff());
        Alongside(Rack.Enter());
        await Oven.Door.Move(isOpen: true);
        Alongside(Pipes.RunUp());
        Alongside(game.Conductor.Bow());
        await Any(Dish.DroppedOn(Rack), Oven.Pressed().TakesBack()).Saying(Voices.TakeItOut);
        Dish.PutOn(this);
        Alongside(Dish.ScaleTo(0.85f));
        await Dish.MoveToPlace(Rack.ToScene(0, 60), 0.4f);
        Game.Play(Effects.DropPlate);
        await Oven.Leave();
        Alongside(Rack.SlideTo(x: 0));
        await Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>The child looks in through the window.</summary>
    async Task Sing()
    {
        var home = Oven.Position;
        Alongside(Oven.MoveTo(-215, 80, 0.6f));
        Alongside(Game.Guest.SlideTo(x: 700));
        Alongside(Dish.MoveTo(0, 72));
        Alongside(Dish.ScaleTo(0.47f));                              // all of it is behind the window
        await Oven.ScaleTo(Close, 0.6f);
        foreach (var cup in game.Cups) Alongside(cup.ShowFace(isAwake: true));
        Alongside(SingTune(Machine.Seconds / Melody.Tune.Length));
        await Oven.Work();
        foreach (var cup in game.Cups) Alongside(cup.ShowFace(isAwake: false));
        Alongside(Oven.MoveTo(home, 0.6f));
        await Oven.ScaleTo(Size, 0.6f);
    }

    /// <summary>Whoever taps on the window gets an answer from the cupcake there.</summary>
    void SingAlong() => Alongside(game.Cups.MinBy(cup => Vector2.Distance(cup.Place, Game.Loop.Pointer.Place))!.Sing(0.35f));

    async Task SingTune(float beat)
    {
        foreach (var cup in game.Cups) Alongside(cup.Bake(game.Flavour, Machine.Seconds));
        foreach (var note in Melody.Tune)
        {
            game.Conductor.Beat();
            foreach (var cup in game.Cups) if (cup.Note == note) Alongside(cup.Sing(beat));
            await After(beat);
        }
    }
}
