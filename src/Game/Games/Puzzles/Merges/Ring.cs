namespace Pipkin.Games.Puzzles.Merges;

/// <summary>In its middle stands who waits for his twin. That one is pulled into the ropes, and they fling him at him. Where there are none, he flies by himself.</summary>
sealed class Ring : MergePuzzle
{
    readonly Rope? rope;

    public Ring(MergeGame game, int number, bool isFirst, bool hasRopes) : base(game, number, isFirst)
    {
        if (hasRopes) rope = new(this);
    }

    protected override void Arrange()
    {
        var (many, size) = (Pieces.Count - 1, Pieces.Count switch { > 7 => 1.1f, > 5 => 1.2f, > 3 => 1.3f, _ => 1.45f });
        foreach (var (place, piece) in Others.OrderBy(static piece => piece.Lot).Index())
        {
            var aside = (2 * place + 1f) / Math.Max(2, many) - 1;
            piece.Stand(new(850 * aside, (60 + 20 * many) * MathF.Sqrt(1 - aside * aside) - 340), size);
        }
        Riser.Stand(new(0, -365), size);
    }

    protected override async Task Bring()
    {
        if (rope is null) await Twin.Pressed().Saying(Voices.FindTheTwin).Quietly(Merges > 0);
        else
        {
            await Any(Twin.DroppedOn(rope), Twin.PulledOut(), Riser.DroppedOn(Twin).TakesBack()).Saying(Voices.FindTheTwin).Quietly(Merges > 0);
            await rope.Fling(Twin);
        }
        await Twin.JumpTo(Riser.Spot + new Vector2(0, 60), rope is null ? 450 : 40, rope is null ? 0.35f : 0.14f, turn: rope is null ? 720 : 0);
    }

    protected override Task Finish()
    {
        rope?.FadeTo(0, 0.3f);
        return base.Finish();
    }

    /// <summary>In front of the ring, from one side to the other.</summary>
    sealed class Rope : Thing
    {
        const float Half = 1000, Height = -400, Thick = 26;
        readonly Band band;
        Vector2 pull, speed;                         // of its middle
        Thing? load;

        public Rope(Thing ring) : base(ring, 0, Height, 500) => band = new(this, Palette.Red, Thick) { LetsPressesThrough = true };

        protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.Y) < 2 * Thick + margin;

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
            var wrestler = load ?? Scene.Loop.Pointer.Hand as MergePiece;
            var foot = wrestler is null ? default : ToLocal(wrestler.ToScene(0, -0.45f * wrestler.Extent.Y));
            if (foot.Y < 0) (pull, speed) = (foot, default);
            else
            {
                speed += seconds * (-900 * pull - 8 * speed);
                pull += seconds * speed;
            }
            band.Lie(new(-Half, 0), 2 * pull, new(Half, 0));
        }
    }
}
