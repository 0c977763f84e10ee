namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>With each cut a slice sails onto the plate. From there the child carries them to the dish.</summary>
sealed class Slicing : Panel<ChickenProsciuttoGame>
{
    readonly KnifeBoard Board;
    readonly Item Plate;
    readonly Food Ham;
    readonly Silk[] Slices;
    int cut;

    public Slicing(ChickenProsciuttoGame game) : base(game)
    {
        Board = new(this, -300, -295, 760, 190, -140);
        Ham = new(Board, Mains.HamJointBaked, 0, 130, 560) { Looks = [Mains.HamJointBaked, Mains.HamJointBaked] };
        Plate = new(this, Vessels.PlateWhite, 530, -300, 540);
        Slices = [.. new[] { -60, 60 }.Select(x => new Silk(Plate, Pictures.Silk, x, 45 + x / 5f, 370) { IsVisible = false })];
        ComeLater(Board, Board.Knife, Plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 60);
        Alongside(Game.Guest.Enter());
        await Enter(Board, Plate, Board.Knife);
        await Board.Knife.WorkOn(Ham, () => Alongside(Fall(Slices[cut++])), cuts: [0.47f, 0.47f]);
        Alongside(Board.Knife.Leave());
        await Game.Settle(Ham.Place);
        await Next();
        Alongside(Board.Leave());
        await Fetch(-400, -310);
        var places = new Places(Dish, (-185, 25), (165, 25));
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

    /// <summary>It is as thin as that.</summary>
    async Task Fall(Silk slice)
    {
        var (place, from) = (slice.Position, Plate.ToLocal(Ham.ToScene(-0.2f * Ham.Width, 0)));
        (slice.Position, slice.IsVisible, slice.IsOnTop) = (from, true, true);
        await slice.MoveAlong([from + new Vector2(150, 260), place + new Vector2(-60, 180), place], 0.9f);
        slice.IsOnTop = false;
    }
}
