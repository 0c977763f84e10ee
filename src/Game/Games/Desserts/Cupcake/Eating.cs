namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>The customer eats the cupcake, and it sings on inside her.</summary>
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
        await customer.Fed(game.Chosen);
        await After(0.3f);
        await game.ListenTo(game.Conductor.SingInside);
        await Next();
    }

    protected internal override void TidyUp()
    {
        game.Serve(1.3f);                                            // the party makes it large
        game.Conductor.Rest();
    }
}
