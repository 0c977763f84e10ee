namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The customer eats the cupcake out of its paper. At each bite a note slips out of her, and at last it sings on inside.</summary>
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
        customer.Likes = thing => thing == game.Chosen;
        await game.Chosen.DroppedOn(customer).Saying(Voices.TimeToEat);
        Alongside(game.Conductor.Hold(bites: 0));
        await customer.Eat(game.Chosen, Savour);
        Alongside(customer.Left.DrawBack());
        await game.ListenTo(game.Conductor.SingInside);
        Game.Celebration.Cheer();                    // and she pays at once
    }

    /// <summary>The child calls for the next bite.</summary>
    async Task Savour(int bite)
    {
        Alongside(game.Conductor.Hold(bite));
        await game.Conductor.SingOne(2 * bite - 2);
        if (bite < Character.Mouthfuls) await OneOf<Thing>([Game.Guest, game.Plate]).Pressed().Saying(Voices.MorePlease);
    }
}
