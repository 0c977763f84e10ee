namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>The sun fries the patty that the child has chosen. Who turns it has watched from the fence, and has a very long tongue.</summary>
sealed class Frying(VeggieBurgerGame game) : PattyTable<VeggieBurgerGame>(game, plateX: 520, Mains.PattyVeggie)
{
    const float Large = 350;                         // a patty for a whole stone
    /// <summary>Peas, carrots, beans or corn.</summary>
    static readonly Palette[] kinds = [Palette.Lettuce, Palette.Orange, Palette.Crust, Palette.Butter];

    /// <summary>They bow to the table, and each holds out a patty.</summary>
    static readonly TrayLook sunflowers = TrayLook.Held(Pictures.Sunflower, 212, kinds.Length, y: -16, size: 112, open: new(-235, 446)) with
    { Sway = 0.6f, Noise = Effects.Pop };

    static Picture Of(Drawing patty, Palette kind) => patty.Recoloured(Palette.Lettuce, kind);

    protected override async Task Steps()
    {
        var stone = new SunStone(this, -270, -215) { Scale = new(1.3f) };
        var flower = new OilFlower(this, stone.Top);
        var patties = new Tray(this, [.. kinds.Select(static kind => Of(Mains.PattyVeggie, kind))], sunflowers);
        patties.Lock(last: 1);
        (Patty.Width, Patty.Position) = (Large, new(0, 62));
        ComeLater(stone, flower);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest, Game.Frog]) friend.PutOn(this);        // before sun and cloud
        Stand(pipkin: -780, guest: 640);
        Game.Frog.Position = new(70, VeggieBurgerGame.AtFence.Y);           // nobody is in the way of his tongue
        Alongside(flower.Enter());
        await stone.Enter();
        await Task.WhenAll(stone.TurnedOn(), flower.Drips());
        stone.StaysInReach();
        await using (await patties.TryOn(Bring)) await Patty.DroppedOn(stone.Top).Saying(Voices.FryIt);
        await PutIn(stone.Top);
        Patty.ScaleTo(1, 0.3f, ease: Ease.Back);
        Alongside(Game.Holiday.OpenParasol());
        await stone.Top.Cook(Patty);
        await OneOf<Thing>([Patty, stone.Top, Game.Frog]).Pressed().Saying(Voices.FlipIt);
        await new Tongue(Game.Frog).Flick(Patty.Place);
        await stone.Top.Toss(Patty, Of(Mains.PattyVeggieCooked, Game.Patty));
        Alongside(stone.TurnOff());
        Game.Frog.Cheer();
        await Next(stone.Top);
    }

    protected internal override void TidyUp()
    {
        base.TidyUp();
        Game.Frog.PutOn(Game, VeggieBurgerGame.AtFence.X, VeggieBurgerGame.AtFence.Y);
    }

    Task Bring(TrayChoice choice)
    {
        Game.Stored.Set("Petty", 2);
        Game.Patty = kinds[choice.Index];
        (Patty.Picture, Patty.Looks) = (choice.Picture, [Of(Mains.PattyVeggieHalf, Game.Patty)]);
        return RawPlate.PopUp();
    }
}
