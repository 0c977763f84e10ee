namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>Straw, cream, cherry, and a cat who has earned it.</summary>
sealed class Drinking(MilkshakeGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        Serve(0, -340);
        Stand(pipkin: -480, guest: 480);
        (game.Slice.Picture, game.Slice.Width) = (game.Fruit.Slice, game.Fruit.Slice.WidthIn(165));
        await InARow((Image[])[game.Cream, game.Cherry, game.Slice, game.Straw], 0.25f, static finery => Alongside(finery.PopUp()));
        Game.Guest.Likes = thing => thing == game.Glass;
        await game.Glass.DroppedOn(Game.Guest).Saying(Voices.DrinkIt);
        Alongside(game.Cream.FadeTo(0, 0.3f, delay: 1.6f));                     // the last gulp
        Alongside(DrinkAlong());
        await Game.Guest.Drink(game.Glass, game.Straw);
        await Next();
        Dish.IsVisible = false;                      // until the party, where it is as it was
        game.SetGlass();
        game.Glass.Inside.Children.OfType<Content>().Last().Stand();
    }

    /// <summary>The cook has a straw that is long enough.</summary>
    async Task DrinkAlong()
    {
        await After(0.35f);                          // the glass is at her mouth by then
        var straw = new LongStraw(game.Glass, Game.Pipkin);
        await straw.Reach();
        await Game.Pipkin.Gulp(2);
        await straw.DrawBack();
    }
}
