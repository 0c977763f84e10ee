namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Rice in a bowl at the beach, and a penguin who has never seen chopsticks.</summary>
public sealed class PokeBowlGame(App app) : Game(app, Backgrounds.JuiceBar, Faces.Penguin, Vessels.Tray, 1050)
{
    /// <summary>At the beach half a coconut is a pot.</summary>
    internal static readonly Ware Coconut = Ware.Pot with { Back = Pictures.CoconutBack, Front = Pictures.CoconutFront };
    public override string EventName => "Poke Bowl";
    /// <summary>What the chopsticks look like.</summary>
    internal Picture Stick { get; set; } = Pictures.Stick;
    protected override Panel[] LayTables() => [new Rice(this), new Laying(this)];

    /// <summary>The penguin took it for a hat. Oh, that is needed?</summary>
    protected override async Task Bring(Thing thing)
    {
        await Until(() => !Guest.IsJumping);
        await thing.JumpOut(Guest.ToScene(0, 210), height: 90);
        Play(Effects.DropSoft);
    }

    /// <summary>He misses it.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Pop);
        Guest.Glance(new(480, 700));
    }

    /// <summary>Two oars: he is twice as fast.</summary>
    protected override Task Finale() => new Rower(Guest, Stick, 26, Guest.Left, Guest.Right).Come();

    protected internal override int AtOnce => 2;
    /// <summary>So that is what they lay on the tray for.</summary>
    protected internal override Task FirstBite() => Chopsticks.FadeTo(0, 0.2f).Yields();
    protected internal override Task HandOver(Thing mouthful, Character friend) => mouthful.RideTo(friend, Chopsticks.Picture, 90, above: 95, high: 0);
    /// <summary>The child's bowl.</summary>
    internal Vessel Bowl { get; set; } = null!;
    internal Image Chopsticks { private get; set; } = null!;

    /// <summary>He has two oars, and here is a boat. He stays on board.</summary>
    protected internal override async Task LastBite()
    {
        var home = Bowl.Position;
        await Guest.JumpTo(Bowl.ToScene(Bowl.Middle + new Vector2(0, 120)), 120, 0.5f);
        Guest.PutOn(Bowl.Inside);
        Play(Effects.Splash);
        Image[] oars = [.. new[] { -1, 1 }.Select(side => new Image(Bowl, Stick, 225 * side, Bowl.Middle.Y, 42, order: 5))];
        foreach (var arm in (Arm[])[Guest.Left, Guest.Right]) Alongside(arm.Raise(arm.Side * 150, 0, 0.2f));
        foreach (var (stroke, way) in new[] { 95, 190, 95, 0 }.Index())
        {
            foreach (var oar in oars) oar.TurnTo(MathF.Sign(oar.Position.X) * (stroke % 2 == 0 ? 70 : 30), 0.3f);
            Play(Effects.Splash, speed: 1 + 0.1f * stroke);
            Bowl.Wobble(8, 0.4f);
            await Bowl.SlideTo(home.X + way, 0.35f);
        }
    }
}
