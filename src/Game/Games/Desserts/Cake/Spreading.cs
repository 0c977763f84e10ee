namespace Pipkin.Games.Desserts.Cake;

/// <summary>Two spoonfuls of cream: one for the top, and one that runs down.</summary>
sealed class Spreading : Panel
{
    readonly CakeGame game;
    readonly Vessel Bowl;

    public Spreading(CakeGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, Ware.BowlGlass, -560, -270, 440) { IsLoose = false };       // the spoon is in it
        ComeLater(Bowl);
    }

    protected override async Task Steps()
    {
        var cream = game.Cake.Cream;
        cream.Picture = Sweets.CakeIcingPink.Recoloured(Palette.Pink, game.Fruit.Colour);
        Bowl.Holds(game.Fruit.Colour).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonBatter.Recoloured(Palette.Cream, game.Fruit.Colour), -260, -360, 120)
        {
            From = Bowl,
            Liquid = Liquid.Thick(game.Fruit.Colour),
            IsVisible = false,
        };
        await Bowl.Enter();
        await Fetch(240, -302);
        await spoon.Enter();
        foreach (var part in new[] { 0.42f, 1 })
        {
            await spoon.EmptiedOn([game.Cake], async _ =>
            {
                Alongside(cream.FillTo(part, 1.4f));
                await After(1.4f);
            }, Voices.SpreadIt);
            Game.Celebration.Burst(game.Cake.Place, 12);
            if (part < 1) Alongside(Disguise());
        }
        await Leave(Bowl, spoon);
        await Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>Smack! The frog has heard that, and sees but one more guest.</summary>
    async Task Disguise()
    {
        var hat = new Hat(game.Cake, Pictures.PartyHat, width: 190);
        Alongside(hat.Squash(0.3f));
        await game.Peep(game.Cake.Place);
        hat.PopOff();
    }
}
