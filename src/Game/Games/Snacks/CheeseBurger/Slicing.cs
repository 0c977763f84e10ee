namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>
/// Onion, cucumber and tomato go round on a record until somebody catches them, and the penguin dances, wilder with each push. He has the last slice of each, and
/// the first goes into a sleeve, like any record.
/// </summary>
sealed class Slicing : SlicingTable
{
    const float Shining = 395;                       // where the ball hangs when all its light is on
    static readonly Worktop bar = new(Pictures.RecordPlayer, CheeseBurgerGame.Sleeves[0], new(205, -195),
        new(-800, 45), new(-800, -290), new(-505, -290));
    static readonly Picture[] slices = [Cuttable.Onion.Slice, Cuttable.Cucumber.Slice, Cuttable.Tomato.Slice];
    static readonly Palette[] records = [Palette.Plum, Palette.Rose, Palette.Teal];
    readonly CheeseBurgerGame game;
    readonly RecordPlayer player;
    readonly Image ball, beams;
    float beat;
    int cut;                                         // vegetables

    public Slicing(CheeseBurgerGame game) : base(game, bar, Cuttable.Onion.Diced(slices[0]), Cuttable.Cucumber.Diced(slices[1]),
        Cuttable.Tomato.Diced(slices[2]).CutInto(Vegetables.TomatoCut2))
    {
        (this.game, player) = (game, new(Board));
        (Board.Scale, Board.Opening) = (new(1.7f), player.Position);
        beams = new(this, Pictures.DiscoBeams, 205, Shining, 2300, order: -4) { Opacity = 0, LetsPressesThrough = true };
        ball = new(this, Pictures.DiscoCheese, 205, 800, 200, order: -3) { LetsPressesThrough = true };
        foreach (var (bowl, sleeve) in Bowls.Zip(CheeseBurgerGame.Sleeves)) bowl.Ware = sleeve;
    }

    /// <summary>So that a record player as large as the counter has room.</summary>
    protected internal override View View => View.Over;

    protected override Task Steps()
    {
        Alongside(PlayRecords());
        game.OfferCherries();
        return base.Steps();
    }

    /// <summary>Whoever stands behind it, and has such things on his ears, plays the records.</summary>
    async Task PlayRecords()
    {
        await Until(() => Board.IsVisible && !Board.IsJumping);
        foreach (var (friend, side) in new[] { (game.Pipkin, -1), (game.Guest, 1) })
        {
            friend.Resize(new(1.1f));
            friend.PutOn(this, 205 + 330 * side, 255);
            friend.Order = -2;
            Passing(new Image(friend, Pictures.Headphones, 0, 26, 390, order: 2) { LetsPressesThrough = true });
            friend.Cheer();
        }
    }

    protected internal override void TidyUp()
    {
        game.Pipkin.ComeBack(game, -400);
        game.Guest.ComeBack(game, -30);
    }

    protected override async Task Apart(Food food)
    {
        player.PutOn(records[cut % records.Length]);
        Light(cut++);
        await Each(Enumerable.Repeat<Thing>(Board, food.Looks.Length), left => Any(Board.RubbedOn(Board, 160, filling: player.Scratch, round: new(250, 100)),
            Board.Pressed().TakesBack(), food.PressedFor<Thing>(() => Board).TakesBack()).Saying(Voices.TurnIt).Quietly(left.Count < food.Looks.Length), async _ =>
            {
                await Until(() => !food.IsJumping);
                await player.Spin(food);
                Cut(food);
            }, inTurn: true);
        Alongside(player.Carry(food));
        if (cut == records.Length) Alongside(Swap());
    }

    /// <summary>With the second record a ball of cheese looks in, and with the third this is a disco.</summary>
    void Light(int record)
    {
        if (record == 0) return;
        Play(Effects.Chime, speed: 0.8f + 0.2f * record);
        ball.MoveTo(205, Shining + 75 * (2 - record), 0.5f, ease: Ease.Back);
        beams.FadeTo(0.5f * record, 0.5f);
    }

    /// <summary>Nobody can stand still to that: over each other's heads they go.</summary>
    async Task Swap()
    {
        const float seconds = 0.7f;
        Character[] friends = [game.Pipkin, game.Guest];
        var places = friends.Select(static friend => friend.Rest).Reverse().ToArray();
        Play(Effects.Whee);
        foreach (var (i, friend) in friends.Index())
        {
            friend.IsOnItsFeet = false;
            friend.JumpTo(places[i], 40 + 130 * i, seconds, turn: 360 - 720 * i);
        }
        await After(seconds);
        foreach (var friend in friends)
        {
            (friend.Turn, friend.IsOnItsFeet) = (0, true);
            friend.Cheer();
        }
    }

    protected override bool AreCaught => true;

    protected override Standing Idle() => Allow(Board.Pressed().TakesBack(), player.Push);

    protected override void Sliced(Food food)
    {
        game.Guest.Wobble(beat += 2.5f);
        game.Pipkin.Wobble(-0.7f * beat);
        beams.TurnTo(beams.Turn + 45, 0.6f);
        ball.Squash(0.01f * beat);
    }

    /// <summary>The player stays, or both would stand on the road.</summary>
    protected override Task Finish()
    {
        game.HasCherries = false;
        return Task.CompletedTask;
    }

    protected override Task Done(Vessel bowl) => game.Gullet.Snap(slices[Array.IndexOf(Bowls, bowl)], bowl.Place);
}
