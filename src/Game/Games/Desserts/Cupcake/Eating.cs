namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The customer eats the cupcake. At each bite a note slips out of her, and at last it sings on inside.</summary>
sealed class Eating(CupcakeGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var customer = Game.Guest;
        Alongside(Game.Pipkin.SlideTo(x: -640));
        game.Plate.PutOn(this, -230, -370);
        game.Plate.Scale = Vector2.One;
        Alongside(customer.ScaleTo(1.25f));
        await customer.MoveTo(380, 215);
        await customer.Fed(game.Chosen, Savour);
        await After(0.3f);
        await game.ListenTo(game.Conductor.SingInside);
        await Next();
    }

    /// <summary>The child calls for the next bite.</summary>
    async Task Savour(int bite)
    {
        await game.Conductor.SingOne(2 * bite - 2);
        if (bite < Character.Mouthfuls) await OneOf<Thing>([Game.Guest, game.Plate]).Pressed().Saying(Voices.MorePlease);
    }
}
