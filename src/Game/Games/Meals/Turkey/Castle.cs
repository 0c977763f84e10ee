namespace Pipkin.Games.Meals.Turkey;

/// <summary>So full a turkey is a bouncy castle. High over it friends fly in halves of a pumpkin, and where they come down they bite.</summary>
sealed class Castle : Thing
{
    const float Size = 1.15f, Floor = -395, Apart = 180;
    readonly Jumper[] jumpers;

    public Castle(TurkeyGame game) : base(game, order: 3)
    {
        (IsFixed, Turkey) = (true, game.Chicken);
        game.Dish.PutOn(this);
        game.Dish.Picture = Pictures.Nest;
        game.Dish.ScaleTo(Size, 0.4f);
        game.Dish.MoveTo(0, Floor, 0.4f);
        jumpers = [new(this, game.Pipkin, -Apart), new(this, game.Guest, Apart)];
    }

    /// <summary>What throws them up.</summary>
    public Thing Turkey { private get; set; }

    /// <summary>Down this one comes at once, whoever it is.</summary>
    public Task Fetch(Character friend) => jumpers.First(friend.IsPartOf).Land();

    /// <summary>How high it still is there: less and less of it is left.</summary>
    float TopAt(float x)
    {
        const float highest = 150, step = 25;
        var y = highest;
        while (y > Floor + step && !Turkey.Covers(new(x, y))) y -= step;
        return y;
    }

    /// <summary>Up and down, and over once after each bite.</summary>
    sealed class Jumper : Thing
    {
        const float Rider = 0.7f, Foot = 180, Round = 1.15f, Hurry = 4;
        readonly Castle castle;
        float part, ground, high = 170, pace = 1;
        int landings;

        public Jumper(Castle castle, Character friend, float x) : base(castle, x, order: 8)
        {
            (this.castle, part) = (castle, x < 0 ? 0.5f : 0.1f);
            Position = new(x, ground = castle.TopAt(x) + Foot);
            friend.Turn = 0;
            Alongside(friend.GetOn(this, default, Rider, order: 1));
            foreach (var (half, order) in new[] { (Pictures.SeatBack, -1), (Pictures.SeatFront, 2) }) _ = new Image(this, half, 0, -124, 310, order);
        }

        public async Task Land()
        {
            var before = landings;
            pace = Hurry;
            await Until(() => landings > before);
            Play(Effects.Whee, volume: 0.6f, speed: 1 + 0.05f * (before % 8));
            TurnTo(Turn + 360, 0.9f * Round);
        }

        protected override void Advance(float seconds)
        {
            part += pace * seconds / Round;
            if (part >= 1)
            {
                (part, pace, ground) = (0, 1, castle.TopAt(Position.X) + Foot);
                landings++;
                Play(Effects.Boing, volume: 0.3f);
                this.SquashDown(0.2f, 0.3f);
                high = 350 - ground;                 // always as far up as the picture goes
            }
            Position = new(Position.X, ground + 4 * high * part * (1 - part));
        }
    }
}
