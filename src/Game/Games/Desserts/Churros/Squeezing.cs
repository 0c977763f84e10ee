/*
 * Moves two lumps of dough from a saucepan into a piping bag, each by way of Pipkin's mouth, then
 * swaps the open bag's picture for the piping bag's. Steps sets the scene and has Each pass the
 * dropped lumps to Swallow, which plays out one lump's trip and raises the dough shown in the bag.
 * That fill level is what ties them together: it paints the dough and also tells Swallow which
 * lump it has.
 */
namespace Pipkin.Games.Desserts.Churros;

/// <summary>Two lumps of dough go into the piping bag, by way of a hamster's cheeks, and it is tied up.</summary>
sealed class Squeezing(ChurrosGame game) : Panel<ChurrosGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var pan = new Vessel(this, Ware.Saucepan, -340, -220, 760);
        Food[] lumps = [.. new[] { (-90, 320), (125, 250) }.Select(lump => new Food(pan.Inside, Mains.DoughBall, pan.Middle.X + lump.Item1, pan.Middle.Y + 62, lump.Item2))];
        var cow = Game.Guest;
        var bag = new Food(this, Pictures.BagOpen, 400, -235, 290, order: 1);
        var dough = new Image(bag, Pictures.BagDough, width: bag.Width, order: 1)
            { Fill = 0, FillFrom = FillFrom.Bottom, IsSoft = true, Opacity = 0.9f, LetsPressesThrough = true };
        ComeLater(pan, bag);
        Stand(pipkin: -340, guest: 400);
        await Enter(pan, bag);
        cow.Left.Bend = cow.Right.Bend = 0;  // before her, and not propped on the counter
        foreach (var hoof in new[] { cow.Left, cow.Right }) Alongside(hoof.Raise(128 * hoof.Side, -120));
        await Each(lumps, left => OneOf(left).DroppedOn(bag).Saying(Voices.PutItIn).Quietly(left.Count == 1), Swallow, inTurn: true);
        pan.Leave();
        foreach (var hoof in new[] { cow.Left, cow.Right }) Alongside(hoof.DrawBack());
        bag.ScaleTo(1.3f, 0.4f);
        await bag.SlideTo(x: 0);
        // The dough is a child of the bag and would stay painted over the new picture, so it fades
        // as the bag changes.
        dough.FadeTo(0, 0.3f);
        await bag.Become(Vessels.PipingBag.Recoloured(Palette.White, Palette.Cream));
        Cheer(bag);
        Alongside(Game.Dancer.Twirl());
        await Next();

        // What is a hamster for? One cheek is full, the second time both are, and out it shoots.
        async Task Swallow(Food lump)
        {
            // The bag is empty for the first lump, so one cheek swells, at 128; after that the
            // fill is above 0, and both swell, at -128 and 128, and larger.
            var isSecond = dough.Fill > 0;
            var (pipkin, sides) = (Game.Pipkin, isSecond ? new[] { -1, 1 } : [1]);
            lump.PutOn(this);
            lump.ScaleTo(0.5f, 0.3f);
            pipkin.OpenMouth(0.35f);
            await lump.JumpTo(ToLocal(pipkin.Mouth), 220, 0.3f, turn: -360);
            lump.IsVisible = false;
            Play(Effects.Gulp);
            pipkin.HoldBreath(0.75f);
            Image[] cheeks = [.. sides.Select(side => new Image(pipkin, Pictures.Cheek, 128 * side, -82, isSecond ? 212 : 185, order: 3)
                { Scale = new(0.2f), LetsPressesThrough = true })];
            foreach (var cheek in cheeks) cheek.ScaleTo(1, 0.3f, ease: Ease.Back);
            Play(Effects.Boing, speed: isSecond ? 0.7f : 1);
            await After(isSecond ? 0.6f : 0.45f);
            foreach (var cheek in cheeks) cheek.Remove();
            Play(isSecond ? Effects.RudeLong : Effects.RudeLittle);
            pipkin.OpenMouth(0.5f);
            pipkin.Squash(0.2f);
            (lump.IsVisible, lump.Position) = (true, ToLocal(pipkin.Mouth));
            lump.ScaleTo(0.75f, 0.3f);
            if (isSecond) Game.Guest.Duck();
            // The jump below is measured from the bag's middle, so the lump must change parents
            // before it.
            lump.PutOn(bag);
            lump.Order = 2;
            await lump.JumpTo(new(0, 0.36f * bag.Height), 140, 0.35f);
            Play(Effects.Gulp);
            lump.MoveTo(0, 0.3f * bag.Height, 0.2f);
            await lump.ScaleTo(0, 0.2f);
            lump.IsVisible = false;
            Game.Dancer.Clack();
            // Half for each lump: 0 to 0.5, then 0.5 to 1, which is full. Another number of lumps
            // needs another share.
            dough.FillTo(dough.Fill + 0.5f, 0.3f);
            bag.Squash(0.18f, 0.6f);
        }
    }
}
