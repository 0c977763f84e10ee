namespace Pipkin.Games.Desserts.Cake;

/// <summary>Two spoonfuls of cream: one for the top, and one that runs down.</summary>
sealed class Spreading(CakeGame game) : Panel<CakeGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 660);
        var bowl = new Vessel(this, Ware.BowlGlass, -560, -270, 440) { IsLoose = false };              // the spoon is in it
        ComeLater(bowl);
        var cream = Game.Cake.Cream;
        cream.Picture = Sweets.CakeIcingPink.Recoloured(Palette.Pink, Game.Fruit.Colour);
        bowl.Fill(Game.Fruit.Colour).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonBatter.Recoloured(Palette.Cream, Game.Fruit.Colour), -260, -360, 120)
            { From = bowl, Liquid = Liquid.Thick(Game.Fruit.Colour), IsVisible = false };
        await bowl.Enter();
        await Fetch(240, -302);
        await spoon.Enter();
        foreach (var part in new[] { 0.42f, 1 })
        {
            await spoon.EmptiedOn([Game.Cake], async _ =>
            {
                cream.FillTo(part, 1.4f);
                await After(1.4f);
            }, Voices.SpreadIt);
            Game.Celebration.Burst(Game.Cake.Place, 12);
            if (part < 1) Alongside(Disguise());
        }
        Leave(bowl, spoon);
        await Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>Smack! The frog has heard that, and sees but one more guest.</summary>
    async Task Disguise()
    {
        var hat = new Hat(Game.Cake, Pictures.PartyHat, width: 190);
        hat.Squash(0.3f);
        await Game.Peep(Game.Cake.Place);
        hat.PopOff();
    }
}
