namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>
/// A merry-go-round as wide as the ring. Burgers ride on its poles, and friends in its teacups: small behind, and large before the child. Whoever snaps at a burger
/// gives all of them a push, and the next one drops onto its pole.
/// </summary>
sealed class Carousel : Thing
{
    const int Seats = 6;
    const float Wide = 640, Deep = 165, Floor = -190, High = 150, Slow = 0.55f, Size = 330, Lift = 40, Room = 800;
    static readonly int[] cups = [0, 2];             // so that nobody rides before the other
    static readonly Picture burger = Filling.Small("small kebab burger", Filling.BunBottom, Filling.Lettuce, new(Mains.LayerKebab, 0.175f, Voices.Kebab), Filling.Cheese,
        Filling.Tomato, Filling.BunTop);
    readonly List<Image> riders = [];
    readonly Thing[] seats;
    readonly Crop[] rooms;                           // in the cups
    float way, speed;                                // in radians

    public Carousel(Game game) : base(game)
    {
        (IsVisible, IsFixed) = (false, true);
        _ = new Image(this, Pictures.GreatFloor, 0, Floor - 95, 1860, order: -20);
        _ = new Image(this, Pictures.GreatDrum, 0, Floor + 290, 320) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.GreatRoof, 0, 385, 1920, order: 20) { LetsPressesThrough = true };
        seats = [.. Enumerable.Range(0, Seats).Select(_ => new Thing(this))];
        rooms = [.. cups.Select(i => Cup(seats[i]))];
        foreach (var seat in seats.Where((_, i) => !cups.Contains(i))) Mount(seat);
        Advance(0);
    }

    void Mount(Thing seat)
    {
        var pole = new Image(seat, Vessels.Skewer, width: 52);
        pole.Position = new(0, pole.Height / 2);
        riders.Add(new(seat, burger, 0, High, Size, order: 1));
    }

    /// <summary>Below its rim nobody is seen.</summary>
    static Crop Cup(Thing seat)
    {
        foreach (var (part, order) in new[] { (KebabBurgerGame.FairBowl.Back, 0), (KebabBurgerGame.FairBowl.Front, 5) })
            _ = new Image(seat, part, 0, Lift + 45, 430, order) { LetsPressesThrough = true };
        return new(seat, 0, Lift + Room / 2, Room, Room, order: 1);
    }

    public async Task TakeOn(Thing rider, int number)
    {
        const float face = 275;
        if (number == 0) (way, speed) = (-1.25f, 0.05f);             // it begins with friends before the burgers
        rider.PutOn(rooms[number]);
        (rider.IsVisible, rider.Order, rider.Turn, rider.Scale) = (true, 0, 0, new(1.05f));
        await rider.JumpTo(new(0, face - Lift - Room / 2), 120, 0.35f);
        Play(Effects.DropSoft);
    }

    /// <summary>Whatever is just riding beside him.</summary>
    public async Task Feed(Character friend)
    {
        var rider = riders.MinBy(rider => Vector2.Distance(rider.Place, friend.Place))!;
        riders.Remove(rider);
        speed += 0.7f;
        Play(Effects.Whee, speed: 0.8f + 0.1f * speed);
        var next = new Image(rider.Parent!, burger, 0, 900, Size, order: 1);
        riders.Add(next);
        next.MoveTo(0, High, 0.5f, delay: 0.2f, ease: Ease.Bounce);
        await friend.Taste(rider);
    }

    /// <summary>Round it goes until somebody's cup is behind the drum, where nobody sees him, or before it.</summary>
    public Task Bring(int number, bool isBehind) => Until(() =>
    {
        speed = 3.2f;
        var near = MathF.Cos(way + cups[number] * MathF.Tau / Seats);
        return isBehind ? near < -0.95f : near > 0.8f;
    });

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Slow, Ease.Follow(0.35f * seconds));
        way += speed * seconds;
        for (var i = 0; i < seats.Length; i++)
        {
            var seat = seats[i];
            var (sin, cos) = MathF.SinCos(way + i * MathF.Tau / seats.Length);
            (seat.Position, seat.Scale) = (new(Wide * sin, Floor - Deep * cos + 12 * MathF.Sin(3 * way + 2 * i)), new(0.86f + 0.27f * cos));
            if (cups.Contains(i)) seat.Position += new Vector2(0, 30 * (1 - cos));       // all want to look over the burgers
            seat.Order = (int)(9 * cos) + (cos < 0 ? -1 : 1);
        }
    }
}
