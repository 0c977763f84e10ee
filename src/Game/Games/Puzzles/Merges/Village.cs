namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// Each of them peeps out of his own door, and opens it wide if somebody knocks. The child leads home who waits for his twin, the door shuts behind the two,
/// and the whole house hugs.
/// </summary>
sealed class Village : MergePuzzle
{
    const int HalfWay = 4;                           // pairs
    static readonly (Vector2 Ground, Palette Roof)[] plots =
    [
        (new(-760, 20), Palette.Sky), (new(-380, 20), Palette.Butter), (new(0, 20), Palette.Coral), (new(380, 20), Palette.Leaf), (new(760, 20), Palette.Pink),
        (new(-760, -270), Palette.Teal), (new(-400, -270), Palette.Plum), (new(400, -270), Palette.Orange), (new(760, -270), Palette.Plumage),
    ];
    readonly House[] houses;

    public Village(MergeGame game, int number, bool isFirst) : base(game, number, isFirst) =>
        houses = [.. plots.Select(plot => new House(this, plot.Ground, plot.Roof))];

    protected internal override View View => View.Down;

    /// <summary>Where somebody is at home. The twin's is the first.</summary>
    IEnumerable<House> Homes => Others.Select(piece => houses[(int)piece.Lot]);

    protected override void Seat(MergePiece piece)
    {
        piece.PutOn(houses[(int)piece.Lot]);
        piece.Stand(House.Doorstep, 0.85f);
        piece.HasShadow = false;
    }

    protected override (Vector2 Ground, float Size) Front => (new(0, -440), 1.05f);

    protected override async Task Bring()
    {
        House home;
        using var knocking = Allow(OneOf(Homes).Pressed().TakesBack(), static house => house.Answer());
        while ((home = await Riser.DroppedOn(OneOf(Homes)).Saying(Voices.FindTheTwin).Quietly(Merges > 0)) != Homes.First())
        {
            Play(Effects.Giggle, speed: 1.5f);       // nobody knows him there
            home.Wobble(4);
            Alongside(home.Answer());
            Riser.GoHome();
        }
        Game.Loop.Pointer.LetGo();
        home.Shut(0);
        var door = home.ToScene(House.Doorstep) + new Vector2(0, Riser.Height / 2);
        await Riser.JumpTo(door, 60, Vector2.Distance(Riser.Place, door) < 200 ? 0.1f : 0.3f);
        Riser.IsVisible = Twin.IsVisible = false;
        foreach (var other in Homes.Skip(1)) other.Hop(15 + 120 * Riser.Part);       // all the village feels it
        await home.Hug(Merges);
        Riser.IsVisible = true;
        if (Merges == HalfWay) MakeRoom([.. Homes.Skip(1)]);
    }

    /// <summary>Empty houses move out by themselves, and the others grow.</summary>
    void MakeRoom(House[] homes)
    {
        Alongside(InARow(houses.Except(homes).ToArray(), 0.15f, static house => house.HopAway()));
        foreach (var home in homes) home.ScaleTo(1.2f, 0.6f, ease: Ease.Back);
    }

    protected override Task Finish()
    {
        foreach (var house in houses) house.ScaleTo(0, 0.3f, ease: Ease.In);
        return base.Finish();
    }

    sealed class House : Image
    {
        const float Wide = 290, Door = 0.656f * Wide, Ajar = 0.35f;
        /// <summary>Where somebody stands in it.</summary>
        public static readonly Vector2 Doorstep = new(0.08f * Wide, -0.46f * Wide);
        readonly Image door;
        readonly Particles hearts;

        public House(Thing village, Vector2 ground, Palette roof)
            : base(village, Pictures.Cottage.Recoloured(Palette.Coral, roof), ground.X, ground.Y, Wide, 2 - (int)ground.Y / 10)
        {
            Position += new Vector2(0, Height / 2);
            door = new(this, Street.Door, 0, -0.185f * Wide, Door, order: 20) { LetsPressesThrough = true };
            Shut(Ajar);
            hearts = new(this, Sprays.Hearts, 0.27f * Wide, Height / 2, order: 21);
        }

        /// <summary>All of it is 1.</summary>
        public void Shut(float part)
        {
            door.ScaleTo(new Vector2(part, 0.9f), 0.08f);
            door.SlideTo((part - 1) * Door / 2, 0.08f);
        }

        /// <summary>"Who is there?"</summary>
        public async Task Answer()
        {
            Play(Effects.KnockOnce);
            Shut(0);
            foreach (var tenant in Children.OfType<MergePiece>()) tenant.Hop(30);
            await After(0.5f);
            if (Children.OfType<MergePiece>().Any(static tenant => tenant.IsVisible)) Shut(Ajar);
        }

        public async Task HopAway()
        {
            var side = Position.X < 0 ? -1 : 1;
            foreach (var x in (int[])[560, 900, 1250])
            {
                Play(Effects.Boing);
                await JumpTo(new(x * side, -330), 110, 0.4f);
            }
        }

        /// <summary>No two families are glad in the same way, and each time it is a little louder.</summary>
        public async Task Hug(int time)
        {
            Play(Effects.Kiss, speed: 1.4f - 0.08f * time);
            Shut(1);
            hearts.Burst(2 + time);
            switch (time % 4)
            {
                case 1: this.Hop(120 + 30 * time, 0.6f); break;
                case 2: this.Dodge(70 + 10 * time, 0.6f); break;
                case 3: TurnTo(Turn - 360, 0.5f); break;
                default: SquashDown(0.15f + 0.02f * time, 0.5f); break;
            }
            await After(0.2f);
        }
    }
}
