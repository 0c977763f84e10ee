namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A penguin with a bobble hat who climbs whatever grows before him. Whenever he is up, something lands on his head.</summary>
sealed class Climber : Crop
{
    const float Small = 0.66f, Feet = 128, High = 900, Stunned = 20;       // so far down he still looks over the edge
    readonly Character penguin;
    readonly Stack mountain;
    int hits;
    bool hasBeenUp;
    float ground;                                    // rises with each layer

    public Climber(Stack mountain, Character penguin) : base(mountain.Parent!, mountain.Position.X, mountain.Position.Y + High / 2, 900, High)
    {
        (this.mountain, this.penguin) = (mountain, penguin);
        _ = new Image(penguin, Pictures.BobbleHat, 0, 176, 250, order: 3) { LetsPressesThrough = true };
    }

    Vector2 Summit => new(0, mountain.High + Feet - High / 2);
    bool IsUp { get; set; }

    /// <summary>Goes behind the sandwich with great plans. From now on he is up, or on his way.</summary>
    public async Task SetOut()
    {
        penguin.PutOn(this, 0, -High / 2 - 250);
        penguin.Scale = new(Small);
        while (true)
        {
            await Climb();
            (IsUp, hasBeenUp) = (true, true);
            await Until(() => hits > 0);
            (hits, IsUp) = (0, false);
            await Fall();
        }
    }

    public void Hit() => hits++;

    /// <summary>Whatever comes on top lifts him, wherever he is just climbing: his face is always seen.</summary>
    protected override void Advance(float seconds)
    {
        ground = float.Lerp(ground, Summit.Y - Stunned, Ease.Follow(14 * seconds));
        if (hasBeenUp && penguin.Parent == this && penguin.Position.Y < ground) penguin.Position = penguin.Position with { Y = ground };
    }

    async Task Climb()
    {
        var from = penguin.Position;
        for (var step = 1; step <= 4; step++)
        {
            penguin.TurnTo(step % 2 == 0 ? 7 : -7, 0.16f);
            Play(Effects.Squeak, speed: 0.9f + 0.1f * step);
            await penguin.MoveTo(Vector2.Lerp(from, Summit, step / 4f), 0.17f, ease: Ease.InOut);
        }
        await penguin.TurnTo(0, 0.1f);
    }

    async Task Fall()
    {
        Play(Effects.Boing, speed: 0.8f);
        ((Game)Scene).Celebration.Burst(ToScene(Summit), 8);         // he sees stars
        penguin.Squash(0.2f);
        await penguin.MoveTo(0, Summit.Y - Stunned, 0.25f, ease: Ease.In);
        await After(0.4f);
    }

    /// <summary>The fire counts down? He crouches, lower each time, and takes off for the stars. He is soon back.</summary>
    public async Task LiftOff(Machine fire)
    {
        await Until(() => fire.IsOn);
        for (var count = 1; fire.IsOn; count++)
        {
            penguin.SquashDown(0.05f * Math.Min(count, 4), 0.4f);
            await After(0.4f);
        }
        Play(Effects.Whee);
        await penguin.Hop(650, 1);
        mountain.Squash();
    }

    public async Task PlantFlag()
    {
        await Until(() => IsUp && hits == 0);
        await ((ClubSandwichGame)Scene).PlantFlag(mountain, new(150, mountain.High + 70));
        mountain.Squash(0.05f);
        penguin.Cheer(3);
        penguin.Hop(60, 0.5f);
    }
}
