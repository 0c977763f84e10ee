namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>The child chooses a patty, and fries it on both sides. Who turns it has watched from the fence, and has a very long tongue.</summary>
sealed class Frying(VeggieBurgerGame game) : PattyTable<VeggieBurgerGame>(game, stoveX: -370, plateX: 400, Mains.PattyVeggie)
{
    /// <summary>Peas, carrots, beetroot or corn.</summary>
    static readonly Palette[] kinds = [Palette.Lettuce, Palette.Orange, Palette.Plum, Palette.Butter];

    static Picture Of(Drawing patty, Palette kind) => patty.Recoloured(Palette.Lettuce, kind);

    protected override async Task Steps()
    {
        Stove.Measure(40, 100);
        var patties = new Tray(this, [.. kinds.Select(static kind => Of(Mains.PattyVeggie, kind))], VeggieBurgerGame.Sunflowers(kinds.Length, x: -235));
        patties.Lock(last: 1);
        Stand(pipkin: 340, guest: 690);
        Game.Frog.Position = new(70, 147);           // nobody is in the way of his tongue
        await Stove.Enter();
        await Stove.TurnedOn();
        Stove.StaysInReach();
        await Portion.OneByOne(Oil);
        await using (await patties.TryOn(Bring)) await Patty.DroppedOn(Pan).Saying(Voices.FryIt);
        await PutIn();
        Alongside(Game.Holiday.OpenParasol());
        await Pan.Cook(Patty);
        await OneOf<Thing>([Patty, Pan, Game.Frog]).Pressed().Saying(Voices.FlipIt);
        await new Tongue(Game.Frog).Flick(Patty.Place);
        await Pan.Toss(Patty, Of(Mains.PattyVeggieCooked, Game.Patty));
        Alongside(Stove.TurnOff());
        Game.Frog.Cheer();
        await Next(Pan);
    }

    protected internal override void TidyUp()
    {
        base.TidyUp();
        Game.Frog.Position = VeggieBurgerGame.AtFence;
    }

    Task Bring(TrayChoice choice)
    {
        Game.Stored.Set("Petty", 2);
        Game.Patty = kinds[choice.Index];
        (Patty.Picture, Patty.Looks) = (choice.Picture, [Of(Mains.PattyVeggieHalf, Game.Patty)]);
        return RawPlate.PopUpAnew();
    }
}
