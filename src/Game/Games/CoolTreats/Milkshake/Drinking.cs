namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>Straw, cream, cherry, and a cat who has earned it.</summary>
sealed class Drinking(MilkshakeGame game) : Panel<MilkshakeGame>(game)
{
    protected override async Task Steps()
    {
        Serve(0, -340);
        Stand(pipkin: -480, guest: 480);
        (Game.Slice.Picture, Game.Slice.Width) = (Game.Fruit.Slice, Game.Fruit.Slice.WidthIn(165));
        await InARow((Image[])[Game.Cream, Game.Cherry, Game.Slice, Game.Straw], 0.25f, static finery => Alongside(finery.PopUp()));
        Game.Guest.Likes = thing => thing == Game.Glass;
        await Game.Glass.DroppedOn(Game.Guest).Saying(Voices.DrinkIt);
        Game.Cream.FadeTo(0, 0.3f, delay: 1.6f);                     // the last gulp
        Alongside(DrinkAlong());
        await Game.Guest.Drink(Game.Glass, Game.Straw);
        await Next();
        Dish.IsVisible = false;                      // until the party, where it is as it was
        Game.SetGlass();
        Game.Glass.Inside.Children.OfType<Content>().Last().Stand();
    }

    /// <summary>The cook has a straw that is long enough.</summary>
    async Task DrinkAlong()
    {
        await After(0.35f);                          // the glass is at her mouth by then
        var straw = new LongStraw(Game.Glass, Game.Pipkin);
        await straw.Reach();
        await Game.Pipkin.Gulp(2);
        await straw.DrawBack();
    }
}
