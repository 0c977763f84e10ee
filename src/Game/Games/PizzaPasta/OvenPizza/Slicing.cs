namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Provisions for the journey. The knife is a propeller: what flies into it rains down as slices, into the frog's helmet.</summary>
sealed class Slicing : Panel
{
    const float Speed = 620;                         // degrees a second
    readonly OvenPizzaGame game;
    readonly Vessel Colander;
    readonly Item Knife;
    readonly Choppable[] Vegetables;

    public Slicing(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Colander = new(this, Ware.Colander, 0, -290, 460);
        Knife = new(this, Vessels.Knife, 0, 90, 130, order: 5) { HasShadow = false };
        Vegetables = [Float(Cuttable.Tomato, 0, -370, 190), Float(Cuttable.Olive, 1, 0, 390), Float(Cuttable.Mushroom, 2, 370, 200)];
        _ = new Weightless(Knife, Vegetables);
        Wait([Colander, Knife, .. Vegetables]);
    }

    Choppable Float(Cuttable kind, int number, float x, float y) => new(this, kind.Whole, kind.Slice, Colander, (number, 3), x, y, kind.Width, heap: 70);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Alongside(Game.Guest.SlideTo(x: 690));
        await LendHelmet();
        await Enter([Knife, .. Vegetables]);
        await Each(Vegetables, left => Any(OneOf(left).DroppedOn(Knife), OneOf(left).DroppedOn(Colander).TakesBack(), Knife.PressedFor(() => left[0]).TakesBack())
            .Saying(Voices.CutIt).Quietly(left.Count < Vegetables.Length), Slice);
        Alongside(Knife.Leave());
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
        await vegetable.FallApart();
        Game.Guest.Smile();
    }

    protected override void Advance(float seconds) => Knife.Turn += Speed * seconds;

    protected internal override void TidyUp() => game.Helmet.IsVisible = true;
}
