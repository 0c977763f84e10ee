namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>What was left at the bottom of the bowl is a dragon, with a mane of carrots and a chilli for a tongue. It carries both friends over the roofs.</summary>
sealed class Flight : Thing
{
    const int Knots = 12;
    const float Apart = 112, Low = -215, High = 58, Rider = 1.3f, Saddle = 58;          // Saddle: above where they have stood
    static readonly float[] seats = [-590, -130];
    readonly Image[] body;
    Character[] riders;

    public Flight(Game game, Character[] riders) : base(game)
    {
        this.riders = riders;
        var night = new Image(game, Pictures.Rooftop, width: 1920, order: Layers.Backdrop + 1) { IsFixed = true, Opacity = 0 };
        night.FadeTo(1, 0.6f);
        body = [.. Enumerable.Range(0, Knots).Select(i => new Image(this, Pictures.NoodleKnot, -930 + Apart * i, Low, 270, order: i))];
        foreach (var (i, knot) in body.Index()) _ = new Image(knot, Firework.All[i % Firework.All.Length].Piece, 0, 70, 130);
        Head = new(this, Pictures.NoodleDragon, 520, -20, 620, order: Knots);
        for (var i = 0; i < 4; i++) _ = new Image(Head, Vegetables.Carrot, -205 - 26 * i, 205 - 78 * i, 250, order: -1) { Turn = -55 + 20 * i };
        _ = new Image(Head, Vegetables.ChiliRed, 200, -125, 230, order: 1);
    }

    public Image Head { get; }

    public async Task Begin()
    {
        foreach (var (friend, seat) in riders.Zip(seats))
        {
            friend.ScaleTo(Rider, 0.5f);
            friend.JumpTo(new(seat, friend.HeightAt(View.Near, Rider) + Saddle), 120, 0.5f);
        }
        Position = new(-2000, 0);
        Play(Effects.Whee);
        await MoveTo(0, 0, 0.8f, ease: Ease.Back);
    }

    /// <summary>Both get off behind the ridge, and it dives down behind the house.</summary>
    public void Land()
    {
        const float beside = 655, size = 1.1f;
        foreach (var (i, friend) in riders.Index())
        {
            friend.Aloft = 0;
            friend.ScaleTo(size, 0.2f);
            friend.MoveTo(beside * (2 * i - 1), friend.HeightAt(View.Usual, size), 0.2f);
        }
        riders = [];
        Play(Effects.WhooshOut);
        Alongside(MoveTo(0, -900, 0.5f, ease: Ease.In).AndGone());
    }

    // A wave runs through it, and lifts whoever sits there.
    protected override void Advance(float seconds)
    {
        foreach (var knot in body)
        {
            var x = knot.Position.X;                 // its noodles go on in the next
            (knot.Position, knot.Turn) = (new(x, Low + Wave(x)), float.RadiansToDegrees(MathF.Atan((Wave(x + 1) - Wave(x - 1)) / 2)));
        }
        Head.Turn = 5 * MathF.Sin(1.7f * Scene.Clock.Now);
        for (var i = 0; i < riders.Length; i++) riders[i].Aloft = High + Wave(seats[i]);
    }

    float Wave(float x) => High * MathF.Sin(2.4f * Scene.Clock.Now - x / 190);
}
