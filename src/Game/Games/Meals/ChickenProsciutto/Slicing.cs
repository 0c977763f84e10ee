namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>One cut, and the slices sail to their plates.</summary>
sealed class Slicing : Panel
{
    readonly ChickenProsciuttoGame game;
    readonly Item Board, Plate;
    readonly Food Ham;
    readonly Tool Knife;
    readonly Silk[] Slices;

    public Slicing(ChickenProsciuttoGame game) : base(game)
    {
        this.game = game;
        Board = new(this, Vessels.CuttingBoard, -300, -295, 760);
        Ham = new(Board, Mains.HamJointBaked, 0, 130, 560) { Looks = [Mains.HamJointCut1] };
        Knife = new(this, Craft.Cutting, 330, -220);
        Plate = new(this, Vessels.PlateWhite, 530, -300, 540);
        Slices = [.. new[] { -70, 70 }.Select(x => new Silk(Plate, Pictures.Silk, x, 45 + x / 5f, 290))];
        ComeLater(Board, Knife, Plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 60);
        await Enter(Board, Knife);
        Alongside(Game.Guest.Enter());
        await Knife.WorkOn(Ham, cuts: [0.22f]);
        Alongside(Knife.Leave());
        await game.Settle(Ham.Place);
        await Next();
        await Board.Leave();
        Alongside(Fetch(-400, -310));
        await Plate.Enter();
        var places = new Places(Dish, (-180, 45), (180, 45));
        await Each(Slices, left => OneOf(left).DroppedOn(Dish).Saying(Voices.Ham), async slice =>
        {
            slice.PutOn(Dish);
            slice.Order = 2;
            Game.Play(Effects.Sigh);
            await slice.MoveTo(places.Next(), 0.7f);
        });
        Cheer(Dish);
        await Plate.Leave();
    }
}
