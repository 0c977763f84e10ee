namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Provisions for the journey. Two knives are a propeller: what flies into it rains down as slices, into the frog's helmet.</summary>
sealed class Slicing : Panel
{
    const float Speed = 620;                         // degrees a second
    readonly OvenPizzaGame game;
    readonly Vessel Colander;
    readonly Thing Propeller;
    readonly Choppable[] Vegetables;

    public Slicing(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Colander = new(this, Ware.Colander, 0, -290, 460);
        Propeller = new(this, 0, 100, order: 5);
        _ = new Image(Propeller, Interface.Glow, width: 440, order: -1) { LetsPressesThrough = true };
        foreach (var side in (int[])[-1, 1]) _ = new Image(Propeller, Vessels.Knife, 0, 88 * side, 84) { Turn = side < 0 ? 0 : 180 };
        Vegetables = [Float(Cuttable.Tomato, 0, -370, 190), Float(Cuttable.Olive, 1, 0, 390), Float(Cuttable.Mushroom, 2, 370, 200)];
        _ = new Weightless(Propeller, Vegetables);
        ComeLater([Colander, Propeller, .. Vegetables]);
    }

    Choppable Float(Cuttable kind, int number, float x, float y) => new(this, kind.Whole, kind.Slice, Colander, (number, 3), x, y, kind.Width, heap: 70);

    protected override async Task Steps()
    {
        Stand(pipkin: -690, guest: 690);
        await LendHelmet();
        await Enter([Propeller, .. Vegetables]);
        await Each(Vegetables, left => Any(OneOf(left).DroppedOn(Propeller), OneOf(left).DroppedOn(Colander).TakesBack(), Propeller.PressedFor(() => left[0]).TakesBack())
            .Saying(Voices.CutIt).Quietly(left.Count < Vegetables.Length).ShownAtOnce(), Slice);
        Alongside(Propeller.Leave());
        Cheer(Colander);
        await Next();
    }

    /// <summary>Off his head, over, and there it stands.</summary>
    async Task LendHelmet()
    {
        var place = Colander.Position;
        (Colander.Position, Colander.Turn, Colander.IsVisible, game.Helmet.IsVisible) = (ToLocal(game.Helmet.Place), 180, true, false);
        Game.Play(Effects.Boing);
        Alongside(Colander.TurnTo(360, 0.7f));
        await Colander.JumpTo(place, 160, 0.7f);
        Colander.Turn = 0;
        Game.Play(Effects.DropPlate);
    }

    async Task Slice(Choppable vegetable)
    {
        vegetable.NameAloud();
        Game.Guest.OpenMouth(1);
        await vegetable.FallApart();
        Game.Guest.Cheer();
    }

    protected override void Advance(float seconds) => Propeller.Turn += Speed * seconds;

    protected internal override void TidyUp() => game.Helmet.IsVisible = true;
}
