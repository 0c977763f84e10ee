namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>A chest freezes the mixture as soon as it is fanned. The fox's tail does that, until all the shop is snowed in, and is frozen itself. Then it is rubbed warm.</summary>
sealed class Freezing(IceCreamMakerGame game, Stirring stirring) : Panel<IceCreamMakerGame>(game)
{
    static readonly Equipment<Palette> colours = new("IceCream", "Freezer", Palette.Sky, Palette.Pink, Palette.Teal);

    protected override async Task Steps()
    {
        var bowl = stirring.Bowl;
        var ice = bowl.Fill(Vessels.BowlFillIce.Recoloured(Palette.Cream, Game.Flavour.Colour));
        var drift = Passing(new Image(Game, Pictures.Drift, width: 1960, order: Layers.Friends) { IsFixed = true, LetsPressesThrough = true });
        var chest = new IceChest(this, 60, -262, drift) { Starts = _ => Game.Tail.Wagged(), Stops = _ => Game.Tail.RubbedWarm() };
        chest.Meanwhile = Freeze;
        Passing(chest.Lid);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest])
        {
            Passing(new Image(friend, Pictures.FurHood, 0, 42, 392, order: -2) { LetsPressesThrough = true });
            Passing(new Image(friend, Pictures.FurCoat, 0, -174, 344, order: 1) { LetsPressesThrough = true });
        }
        bowl.PutOn(this, -650, -335);
        bowl.Scale = new(0.72f);
        Stand(pipkin: -485, guest: 730);
        await using (await colours.TryOn(chest.Badge, chest.Badge.Pressed(), chest.Wear)) await chest.Opened(Game.Pipkin);
        await chest.Takes(bowl);
        await chest.TurnedOn();
        Game.Freeze(true);
        await chest.Work();
        await chest.TurnedOff();
        await Next(bowl);

        async Task Freeze()
        {
            ice.Stand(0.01f);
            ice.FadeTo(1, Machine.Seconds);
            chest.SnowIn();
            Game.Pipkin.Shake(6, Machine.Seconds);
            await Game.Tail.FluffUp(Machine.Seconds);
            await Until(() => !chest.IsOn);
            chest.Melt();
            Game.Freeze(false);
            await Game.Tail.Thaw();
        }
    }
}
