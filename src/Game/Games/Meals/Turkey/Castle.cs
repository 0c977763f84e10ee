namespace Pipkin.Games.Meals.Turkey;

/// <summary>So full a turkey is a bouncy castle. High over it friends fly in halves of a pumpkin. The longer a finger presses it flat, the higher it hurls them.</summary>
sealed class Castle : Thing
{
    const float Size = 1.15f, Floor = -395, Apart = 180;
    readonly Jumper[] jumpers;
    readonly TurkeyGame game;
    float flat, sunk;                                // how far it is pressed, and how far it has given way

    public Castle(TurkeyGame game) : base(game, order: 3)
    {
        (this.game, IsFixed) = (game, true);
        game.Dish.PutOn(this);
        game.Dish.Picture = Pictures.Nest;
        jumpers = [new(this, game.Pipkin, -Apart), new(this, game.Guest, Apart)];
    }

    /// <summary>In halves of a pumpkin.</summary>
    public IReadOnlyList<Thing> Riders => jumpers;

    /// <summary>A hand presses it, to show how.</summary>
    public bool IsHeld { private get; set; }

    /// <summary>Down this one comes at once, whoever it is.</summary>
    public Task Fetch(Character friend) => jumpers.First(friend.IsPartOf).Land();

    /// <summary>On either side of it there is room for them, too, and they bounce on.</summary>
    public void Dismount()
    {
        foreach (var jumper in jumpers) jumper.Dismount();
    }

    /// <summary>How high it still is there: less and less of it is left.</summary>
    float TopAt(float x)
    {
        const float highest = 150, step = 25, behind = 110;
        if (game.Dish.Parent != this) return Floor + behind;         // there the way on hides no face
        var y = highest;
        while (y > Floor + step && !game.Chicken.Covers(new(x, y))) y -= step;
        return y;
    }

    protected override void Advance(float seconds)
    {
        if (game.Dish.Parent != this)                // it has run away
        {
            flat = 0;
            return;
        }
        var isPressed = IsHeld || Scene.Loop.Pointer is { IsDown: true } pointer && game.Dish.Frames(pointer.Place);
        if (!isPressed && flat > 0.5f)
        {
            Play(Effects.Boing, speed: 0.7f);
            foreach (var jumper in jumpers) jumper.Hurl();
        }
        flat = isPressed ? float.Lerp(flat, 1, Ease.Follow(5 * seconds)) : 0;
        sunk = float.Lerp(sunk, flat, Ease.Follow((isPressed ? 20 : 14) * seconds));
        (game.Dish.Scale, game.Dish.Position) = (Size * new Vector2(1 + 0.14f * sunk, 1 - 0.3f * sunk), new(0, Floor - 25 * sunk));
    }

    /// <summary>Up and down, and over once after each bite.</summary>
    sealed class Jumper : Thing
    {
        const float Rider = 0.7f, Foot = 180, Round = 1.15f, Hurry = 4;
        readonly Castle castle;
        float part, ground, high = 170, pace = 1, lane;
        int landings;

        public Jumper(Castle castle, Character friend, float x) : base(castle, x, order: 8)
        {
            (this.castle, part) = (castle, x < 0 ? 0.5f : 0.1f);
            Position = new(lane = x, ground = castle.TopAt(x) + Foot);
            friend.Turn = 0;
            Alongside(friend.GetOn(this, default, Rider, order: 1));
            foreach (var (half, order) in new[] { (Pictures.SeatBack, -1), (Pictures.SeatFront, 2) }) _ = new Image(this, half, 0, -124, 310, order);
        }

        /// <summary>From wherever it is, down beside the nest.</summary>
        public void Dismount()
        {
            const float aside = 715;
            PutOn(castle);
            ScaleTo(1.2f, 0.4f);
            (lane, part, ground) = (MathF.CopySign(aside, Position.X), 0.5f, castle.TopAt(aside) + Foot);
            high = Position.Y - ground;
        }

        public async Task Land()
        {
            var before = landings;
            pace = Hurry;
            await Until(() => landings > before || Parent != castle);        // or what it jumps on has run away
            Play(Effects.Whee, volume: 0.6f, speed: 1 + 0.05f * (before % 8));
            TurnOver(1, 0.9f * Round);
        }

        // However it is turned just now, it comes down on its foot.
        void TurnOver(int times, float seconds) => TurnTo(360 * (MathF.Round(Turn / 360) + times), seconds);

        /// <summary>Out of the picture, nearly, and over and over.</summary>
        public void Hurl()
        {
            (part, pace, high) = (0, 1, 460 - ground);
            Play(Effects.Whee, speed: Position.X < 0 ? 1 : 1.2f);
            TurnOver(2, Round);
        }

        protected override void Advance(float seconds)
        {
            if (Parent != castle) return;
            if (castle.flat > 0 && part < 0.12f)     // it sits in the dent, and waits for what must come
            {
                Position = new(Position.X, ground - 0.3f * (ground - Foot - Floor) * castle.sunk);
                return;
            }
            part += pace * seconds / Round;
            if (part >= 1)
            {
                (part, pace, ground) = (0, 1, castle.TopAt(Position.X) + Foot);
                landings++;
                Play(Effects.Boing, volume: 0.3f);
                this.SquashDown(0.2f, 0.3f);
                high = 350 - ground;                 // always as far up as the picture goes
            }
            Position = new(float.Lerp(Position.X, lane, Ease.Follow(8 * seconds)), ground + 4 * high * part * (1 - part));
        }
    }
}
