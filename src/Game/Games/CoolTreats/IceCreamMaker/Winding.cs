/*
 * Brings the ice cream from bowl to cone as one script: the machine takes mixture and sugar, the
 * hamster wheel runs beside it, and the cone chosen from the tray is filled. Each await holds back
 * the next stage until the one before is done, so the order of lines is the order of play. The
 * bowl comes from the Stirring panel and the cone from the game, while the other props are made
 * here.
 */
namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The machine gets fruit and sugar, and is driven by a hamster. Then the child pulls its lever. The fox takes a cone, too.</summary>
sealed class Winding(IceCreamMakerGame game, Stirring stirring) : Panel<IceCreamMakerGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var bowl = stirring.Bowl;
        var wheel = new HamsterWheel(this, -640, -138, Game.Pipkin) { IsVisible = false };
        var bait = new Item(this, Game.Flavour.Fruit, -255, -410, Game.Flavour.Fruit.WidthIn(150), order: 6) { IsVisible = false };
        // The bait is the switch: dropped on the wheel it starts the machine, and pressed or flung
        // away it stops it.
        var machine = new SoftIceMachine(this, Game.Flavour)
        {
            IsVisible = false, CountsFrom = 10, Starts = _ => bait.DroppedOn(wheel).ShownAtOnce(), Stops = _ => Any(bait.Pressed(), bait.Flung(new(150, -80)).TakesBack()),
        };
        var sugar = new Portion(this, Ingredient.SugarCubes, machine.Hopper, 520, -300) { Picture = Pantry.SugarPack, IsVisible = false };
        var scissors = new Scissors(this, 740, -300) { IsVisible = false };
        Game.Tail.Winds = () => machine.IsOn;
        machine.Meanwhile = async () => await sugar.Placed.FadeTo(0, Machine.Seconds);
        var cones = new Tray(this, [Sweets.ConeWaffle, Sweets.ConeChocolate, Sweets.ConePlain], Display.Shelf with { Size = 134, Open = new(0, 385) });
        bowl.PutOn(this, -620, -298);
        bowl.Scale = new(0.75f);
        Stand(pipkin: -590, guest: 720);
        await machine.Enter();
        await machine.Opened();
        await machine.TakesMixture(bowl);
        bowl.Leave();
        await Enter(sugar, scissors);
        await scissors.Opens(sugar, Pantry.SugarPackOpen);
        scissors.Leave();
        await Portion.GoIn(sugar);
        await Task.WhenAll(wheel.Comes(), bait.PopUp());
        await machine.TurnedOn();
        // Not awaited, because the wheel has to run while the machine works.
        Alongside(wheel.Run(bait));
        await machine.Work();
        await machine.TurnedOff();
        Alongside(wheel.Stop(bait));
        await using (await cones.TryOn(TakeCone)) await Game.Cone.DroppedOn(machine).Saying(Voices.PutItIn);
        Alongside(Game.Tail.PutInto(Game.Cone.Wafer.Picture));
        Stand(pipkin: -775, guest: 790);             // it needs room
        await machine.ComeNear(Game.Cone);
        await machine.Fills(Game.Cone);
        await Next(Game.Cone);
    }

    /// <summary>
    /// Handed to TryOn as its callback; place, wafer and scale are set before the cone pops up.
    /// </summary>
    Task TakeCone(TrayChoice cone)
    {
        Game.Cone.PutOn(this, -520, -150);
        Game.Cone.Wafer.Wear(cone.Picture);
        Game.Cone.Scale = new(0.85f);
        return Game.Cone.PopUp();
    }
}
