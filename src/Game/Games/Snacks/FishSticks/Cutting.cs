namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>At last a fish hangs on the hook. The anchor is heaved up four times, with Pipkin on it, and crashes down: tail and end stay, three fingers go on.</summary>
sealed class Cutting(FishSticksGame game) : Panel(game)
{
    static readonly float[] cuts = [0.71f, 0.57f, 0.43f, 0.28f];

    /// <summary>What a fish! It fills the whole quay.</summary>
    protected internal override View View => View.Over with { Back = 80, Friend = 0.95f };

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard, 0, -225, 940) { Scale = new(1.25f) };
        _ = new Image(board, Sweets.LemonSlice, 350, -128, 130) { LetsPressesThrough = true };
        _ = new Image(board, Vegetables.ParsleyLeaf, -330, -120, 110) { Turn = 40, LetsPressesThrough = true };
        var fish = new Food(board, Mains.FishBlock, 20, 40, 730) { Looks = [Mains.FishBlockCut1, Mains.FishBlockCut2, Mains.FishBlockCut3, Mains.FishBlockCut4] };
        var anchor = new Tool(this, Game.Blade, -40, 180, order: 8) { Heaviness = 0.6f, HasShadow = false };
        // Its flukes are before him.
        _ = new Image(anchor, Pictures.Anchor, width: anchor.Width, order: 2) { FillFrom = FillFrom.Bottom, Fill = 0.44f, LetsPressesThrough = true };
        new Rope(this, Palette.Crust, 12).Hold(anchor);
        _ = new Thief(this, Game.Guest, board, fish);
        ComeLater(board, fish, anchor);
        Stand(guest: 640);
        Game.Pipkin.Sit(anchor, new(0, 82), 0.66f, order: 1);
        await Enter(board, anchor);
        await fish.Enter();
        foreach (var (i, cut) in cuts.Index())
        {
            await anchor.Flung(new(0, 190)).Saying(Voices.CutIt).Quietly(i > 0);
            await anchor.Cut(fish, fish.ToScene(fish.Width * (cut - 0.5f), 0));
            fish.Part = (i + 1f) / cuts.Length;
            Game.Pipkin.Cheer();
            foreach (var thing in (Thing[])[board, Game.Guest]) thing.Hop(35 * (i + 1), 0.35f);
            Play(Effects.DropPlate, speed: 1.2f - 0.1f * i);
        }
        anchor.GoHome();
        await Next(fish);
    }

    protected internal override void TidyUp() => Game.Pipkin.ComeBack(Game, -640);
}
