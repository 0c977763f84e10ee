namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A cow with a bobble hat who climbs whatever grows before her. Whenever she is up, something lands on her head, and what has a hole stays on her horns.</summary>
sealed class Climber : Crop
{
    const float Small = 0.66f, Feet = 128, High = 1200, Stunned = 20;       // so far down she still looks over the edge
    readonly Character cow;
    readonly Stack mountain;
    int hits, hooked;
    bool hasBeenUp;
    float ground;                                    // rises with each layer

    public Climber(Stack mountain, Character cow) : base(mountain.Parent!, mountain.Position.X, mountain.Position.Y + High / 2, 900, High)
    {
        (this.mountain, this.cow) = (mountain, cow);
        _ = new Image(cow, Pictures.BobbleHat, 4, 186, 150, order: 3) { LetsPressesThrough = true };
    }

    Vector2 Summit => new(0, mountain.High + Feet - High / 2);
    bool IsUp { get; set; }

    /// <summary>Goes behind the sandwich with great plans. From now on she is up, or on her way.</summary>
    public async Task SetOut()
    {
        cow.PutOn(this, 0, -High / 2 - 250);
        cow.Scale = new(Small);
        while (true)
        {
            await Climb();
            (IsUp, hasBeenUp) = (true, true);
            Play(Effects.NoseTrumpet, speed: 0.5f);              // moo!
            await Until(() => hits > 0);
            (hits, IsUp) = (0, false);
            await Fall();
        }
    }

    public void Hit() => hits++;

    /// <summary>Whatever comes on top lifts her, wherever she is just climbing: her face is always seen.</summary>
    protected override void Advance(float seconds)
    {
        ground = float.Lerp(ground, Summit.Y - Stunned, Ease.Follow(14 * seconds));
        if (hasBeenUp && cow.Parent == this && cow.Position.Y < ground) cow.Position = cow.Position with { Y = ground };
    }

    async Task Climb()
    {
        var from = cow.Position;
        for (var step = 1; step <= 4; step++)
        {
            cow.TurnTo(step % 2 == 0 ? 7 : -7, 0.16f);
            Play(Effects.OvenDing, speed: 0.6f + 0.05f * step);     // her bell
            await cow.MoveTo(Vector2.Lerp(from, Summit, step / 4f), 0.17f, ease: Ease.InOut);
        }
        await cow.TurnTo(0, 0.1f);
    }

    async Task Fall()
    {
        Play(Effects.Boing, speed: 0.8f);
        ((Game)Scene).Celebration.Burst(ToScene(Summit), 8);         // she sees stars
        cow.Squash(0.2f);
        Alongside(Hook());
        await cow.MoveTo(0, Summit.Y - Stunned, 0.25f, ease: Ease.In);
        await After(0.4f);
    }

    /// <summary>An onion ring, now on her left horn, now on her right one, as long as there is room.</summary>
    async Task Hook()
    {
        const int most = 6;
        if (hooked == most) return;
        var (side, high) = (hooked % 2 * 2 - 1, hooked++ / 2);
        var ring = new Image(cow, Vegetables.OnionRing, side * 40, 420, 92 - 8 * high, order: 2) { LetsPressesThrough = true };
        ring.TurnTo(-side * 28, 0.4f);
        ring.ScaleTo(new Vector2(1, 0.6f), 0.4f);
        await ring.MoveTo(side * (86 + 6 * high), 132 + 17 * high, 0.4f, ease: Ease.Bounce);
    }

    /// <summary>The fire counts down? She crouches, lower each time, and takes off for the stars. She is soon back.</summary>
    public async Task LiftOff(Machine fire)
    {
        await Until(() => fire.IsOn);
        for (var count = 1; fire.IsOn; count++)
        {
            cow.SquashDown(0.05f * Math.Min(count, 4), 0.4f);
            await After(0.4f);
        }
        Play(Effects.Whee);
        await cow.Hop(650, 1);
        mountain.Squash();
    }

    public async Task PlantFlag()
    {
        await Until(() => IsUp && hits == 0);
        await ((ClubSandwichGame)Scene).PlantFlag(mountain, new(150, mountain.High + 70));
        mountain.Squash(0.05f);
        cow.Cheer(3);
        cow.Hop(60, 0.5f);
    }
}
