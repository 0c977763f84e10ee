using SkiaSharp;
namespace Pipkin.Games.Meals.Turkey;

/// <summary>It is pumped up with stuffing like a tyre, more golden with each stroke, then rubbed with butter all over. The elephant doubts that it is full.</summary>
sealed class Stuffing(TurkeyGame game) : Panel<TurkeyGame>(game)
{
    static readonly Picture[] looks = [Mains.ChickenWholeStuffed1, Mains.ChickenWholeStuffed2, Mains.ChickenWholeStuffed3, Mains.ChickenWholeStuffed];

    static readonly SKColor[] golden = [new(255, 240, 208), new(255, 228, 178), new(255, 216, 150), new(255, 205, 126)];

    Food Chicken => Game.Chicken;

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var cushion = new Cushion(this, Chicken);
        var oil = new Smear(Chicken, thickness: 170);
        _ = new Image(oil, Mains.ChickenWholeOiled, width: Chicken.Width);
        var pump = new Pump(this, Chicken, 345);
        var butter = new Item(this, Pantry.ButterPat, 560, -300, 430, order: 12);
        ComeLater(pump, butter);
        Stand(pipkin: -600, guest: 705);
        Alongside(Game.Guest.Enter());
        await Fetch(-110, -305, scale: 1.12f);
        await pump.Enter();
        using (Allow(Chicken.Pressed().TakesBack(), cushion.Press))
            foreach (var (stroke, look) in looks.Index())
            {
                await pump.Pushed().ShownAtOnce(stroke == 0).Saying(Voices.FillIt);
                Alongside(pump.Empty(left: 1 - (stroke + 1f) / looks.Length));
                await Fill(look, stroke + 1);
            }
        Game.Celebration.Burst(Chicken.Place);
        var test = Test(cushion);
        pump.Leave();
        Stand(pipkin: -600);                         // room to run
        Dish.SlideTo(x: 0);
        await butter.Enter();
        Chicken.Opening = new(0, -60);               // on its belly, and not where somebody sits
        var runs = 0;
        await butter.RubbedOn(Chicken, distance: 3500, filling: Tickle).Saying(Voices.BrushIt).ShownAtOnce();
        Game.Celebration.Burst(Chicken.Place);
        butter.IsVisible = false;                    // nothing is left of it
        Chicken.TintTo(SKColors.White);
        await Chicken.Become(Mains.ChickenWholeOiled);
        oil.IsVisible = false;
        await test;
        await Next();

        // It runs away from the butter, with whoever sits on it, to one side and then to the other. The more it shines, the less butter there is.
        void Tickle(float part)
        {
            oil.Touch(butter.Place);
            butter.Scale = new(1 - 0.75f * part);
            if ((int)(4 * part) <= runs || runs == 4) return;
            Play(Effects.Giggle, speed: 1 + 0.1f * ++runs);
            Chicken.JumpTo(new(runs % 2 == 0 ? 0 : 130 * (2 - runs), Chicken.Rest.Y), 130, 0.3f);
        }
    }

    /// <summary>By the time the oven is hot it has settled.</summary>
    protected internal override void TidyUp() => (Chicken.Scale, Chicken.Position) = (Vector2.One, new(0, 170));

    async Task Test(Cushion cushion)
    {
        const float full = 1.36f;                    // so that there is room for whoever sits on it
        await After(0.3f);
        Play(Effects.Burp);
        Chicken.ScaleTo(full, 0.3f, ease: Ease.Back);
        Chicken.MoveTo(Chicken.Rest.X, 170 + (full - 1) * Chicken.Extent.Y, 0.3f, ease: Ease.Back);
        await After(0.3f);
        await cushion.Carry(Game.Guest, weight: 0.5f);
        await cushion.Carry(Game.Pipkin, weight: 0.25f);
        Alongside(cushion.LosePea(Game.Guest, Game.Pipkin));
    }

    /// <summary>In it goes, and the turkey swells by more than a size. It tickles, more each time, and the fourth stroke makes everybody hop.</summary>
    async Task Fill(Picture look, int stroke)
    {
        const float more = 0.085f;
        Chicken.Squash();
        Chicken.Hop(25 * stroke, 0.4f);
        Play(Effects.Giggle, speed: 0.7f + 0.15f * stroke);
        if (stroke == looks.Length)
        {
            Play(Effects.Hiccup);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(90, 0.5f);
        }
        Chicken.ScaleTo(Chicken.Scale.Y + more, 0.4f, ease: Ease.Back);
        Chicken.MoveTo(Chicken.Position + new Vector2(0, more * Chicken.Extent.Y), 0.4f, ease: Ease.Back);
        Chicken.TintTo(golden[stroke - 1]);
        await Chicken.Become(look, 0.25f);
    }
}
