namespace Pipkin.Games.Puzzles.Merges;

/// <summary>In its middle stands who waits for his twin. That one is pulled into the ropes, and they fling him at him.</summary>
sealed class Ring : MergePuzzle
{
    readonly Rope rope;

    public Ring(MergeGame game, int number, bool isFirst) : base(game, number, isFirst) => rope = new(this);

    float Size => Pieces.Count switch { > 7 => 1, > 5 => 1.15f, > 3 => 1.3f, _ => 1.45f };

    /// <summary>Side by side: in the middle further back, and before the friends so near that their paws are seen.</summary>
    protected override void Seat(MergePiece piece)
    {
        var x = (Pieces.Count > 3 ? 870 : 600) * Across(piece);
        piece.Stand(new(x, MathF.Abs(x) > 450 ? -345 : -80), Size);
    }

    protected override (Vector2 Ground, float Size) Front => (new(0, -365), Size);

    protected override async Task Bring()
    {
        await Any(Twin.DroppedOn(rope), Twin.PulledOut(), Riser.DroppedOn(Twin).TakesBack()).Saying(Voices.FindTheTwin).Quietly(Merges > 0);
        await rope.Fling(Twin);
        await Twin.JumpTo(Riser.Spot + new Vector2(0, 60), 40, 0.14f);
    }

    protected override Task Finish()
    {
        rope.FadeTo(0, 0.3f);
        rope.Back.FadeTo(0, 0.3f);
        return base.Finish();
    }

    /// <summary>Round the ring, from corner to corner. The one in front gives.</summary>
    sealed class Rope : Thing
    {
        const float Half = 905, Height = -400, Thick = 26;
        static readonly Vector2 corner = new(470, -10);          // further back
        readonly Band band;
        Spring aside, down;                          // of its middle
        Thing? load;

        public Rope(Thing ring) : base(ring, 0, Height, 500)
        {
            (IsFixed, WhenTouched) = (true, Pluck);      // the posts stand firm
            (Back, band) = (new(ring) { LetsPressesThrough = true }, new(this, Palette.Red, Thick) { LetsPressesThrough = true });
            Tie(corner * new Vector2(-1, 1), corner);
            foreach (var side in (float[])[-1, 1])
            {
                Tie(new(side * corner.X, corner.Y), new(side * Half, Height));
                _ = new Image(Back, Pictures.RingPost, side * corner.X, corner.Y - 15, 60, order: 1) { LetsPressesThrough = true };
                _ = new Image(this, Pictures.RingPost, side * Half, 0, 90, order: 1) { LetsPressesThrough = true };
            }
        }

        public Thing Back { get; }

        void Tie(Vector2 from, Vector2 to) => new Band(Back, Palette.Red, 0.6f * Thick) { LetsPressesThrough = true }.Lie(from, (from + to) / 2, to);

        protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.Y) < 2 * Thick + margin;

        void Pluck()
        {
            down.Speed = -1800;
            Play(Effects.Twang);
        }

        /// <summary>Into it, deeper, and...</summary>
        public async Task Fling(Thing wrestler)
        {
            load = wrestler;
            await wrestler.MoveTo(wrestler.Position.X / 2, Height - 40, 0.13f);
            load = null;
            Play(Effects.Twang);
        }

        protected override void Advance(float seconds)
        {
            var wrestler = load ?? Scene.Loop.Pointer.Held as MergePiece;
            var foot = wrestler is null ? default : ToLocal(wrestler.ToScene(0, -0.45f * wrestler.Extent.Y));
            if (foot.Y < 0) (aside, down) = (new(foot.X) { Aim = 0 }, new(foot.Y) { Aim = 0 });
            else
            {
                aside.Pull(900, 8, seconds);
                down.Pull(900, 8, seconds);
            }
            band.Lie(new(-Half, 0), 2 * new Vector2(aside.Value, down.Value), new(Half, 0));
        }
    }
}
