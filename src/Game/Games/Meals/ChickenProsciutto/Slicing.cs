namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>A ham hangs from the sky. A little carpet flies through it, and a slice sails onto the plate. Laid on a chicken, it is a scarf.</summary>
sealed class Slicing(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    protected override async Task Steps()
    {
        var ham = new Food(this, Pictures.Ham, -430, 175, 930) { Looks = [Pictures.HamCutOnce, Pictures.HamCutTwice], Turn = 90, IsLoose = false, HasShadow = false };
        var carpet = new Item(this, Pictures.Carpet, -40, -340, 430);
        var plate = new Item(this, Vessels.PlateWhite, 520, -300, 760);
        Silk[] slices = [.. new[] { -60, 60 }.Select(x => new Silk(plate, Pictures.Silk, 1.3f * x, 60 + x / 4f, 430) { IsVisible = false })];
        ComeLater(ham, plate, carpet);
        Stand(pipkin: 60);
        Alongside(Game.Guest.Enter());
        Alongside(ham.DropIn());
        await Enter(plate, carpet);
        var home = carpet.Position;
        foreach (var (i, slice) in slices.Index())
        {
            await Any(carpet.DroppedOn(ham), carpet.DroppedOn(plate).TakesBack(), ham.Pressed().TakesBack()).Saying(Voices.CutIt);
            await Fly(ham.Looks[i], keen: i + 1);
            Alongside(Fall(slice));
        }
        carpet.Leave();
        Alongside(Game.Settle(ham.Place));
        await Next();
        ham.Leave();
        await Fetch(-370, -310, scale: 1.2f);
        var bare = Game.Chicken.ToList();
        foreach (var (i, chicken) in Game.Chicken.Index())
        {
            chicken.ScaleTo(1.3f);
            chicken.MoveTo(390 * i - 185, 105);
        }
        await Each(slices, left => OneOf(left).DroppedOn(OneOf(bare)).Saying(Voices.Ham), Wrap);
        Cheer(Dish);
        plate.Leave();
        await After(0.4f);                           // a look at both

        // Straight through it, and round in a loop.
        async Task Fly(Picture look, int keen)
        {
            const float seconds = 0.15f;
            var through = ToLocal(ham.ToScene(-0.35f * ham.Width, 0));
            Play(Effects.WhooshOut);
            carpet.TurnTo(0, seconds);
            await carpet.MoveTo(through, seconds, ease: Ease.In);
            Play(Effects.Slice);
            ham.Wobble(12 * keen, 1);
            Alongside(ham.Become(look, 0.1f));
            carpet.TurnTo(-360, 0.3f);
            await carpet.MoveAlong([through + new Vector2(-260, 120), through + new Vector2(-60, 330), through + new Vector2(280, 230), home], 0.3f);
            carpet.Turn = 0;
        }

        async Task Wrap(Silk slice, Food chicken)
        {
            bare.Remove(chicken);
            var scarf = new Image(chicken, Pictures.Scarf, width: chicken.Width, order: 1) { Fill = 0, FillFrom = FillFrom.Top, LetsPressesThrough = true };
            slice.PutOn(chicken);
            slice.Order = 2;
            Play(Effects.Sigh);
            slice.MoveTo(0, 0, 0.25f);
            slice.FadeTo(0, 0.6f);
            if (bare.Count == 0) Alongside(Dance());
            await scarf.FillTo(1, 0.5f);
            chicken.Squash(0.1f, 0.3f);
        }

        // How soft! Both turn round in their scarves.
        async Task Dance()
        {
            Play(Effects.Whee);
            foreach (var (i, chicken) in Game.Chicken.Index())
            {
                chicken.Hop(190, 0.6f);
                chicken.TurnTo(360 - 720 * i, 0.6f);
            }
            await After(0.6f);
            foreach (var chicken in Game.Chicken) chicken.Turn = 0;
        }

        // It is as thin as that.
        async Task Fall(Silk slice)
        {
            var (place, from) = (slice.Position, plate.ToLocal(ham.ToScene(-0.35f * ham.Width, 0)));
            (slice.Position, slice.IsVisible, slice.IsOnTop) = (from, true, true);
            await slice.MoveAlong([from + new Vector2(150, 260), place + new Vector2(-60, 180), place], 0.9f);
            slice.IsOnTop = false;
        }
    }
}
