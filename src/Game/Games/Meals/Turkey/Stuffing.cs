using SkiaSharp;
namespace Pipkin.Games.Meals.Turkey;

/// <summary>With four spoons of stuffing it is pumped up like a tyre, and more golden with each, then rubbed with butter all over. The fox doubts that it is full.</summary>
sealed class Stuffing(TurkeyGame game) : Panel<TurkeyGame>(game)
{
    static readonly Picture[] looks = [Mains.ChickenWholeStuffed1, Mains.ChickenWholeStuffed2, Mains.ChickenWholeStuffed3, Mains.ChickenWholeStuffed];

    static readonly SKColor[] golden = [new(255, 240, 208), new(255, 228, 178), new(255, 216, 150), new(255, 205, 126)];

    Food Chicken => Game.Chicken;

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var cushion = new Cushion(this, Chicken);
        var oil = new Smear(Chicken, thickness: 170);
        _ = new Image(oil, Mains.ChickenWholeOiled, width: Chicken.Width);
        var pan = new Item(this, Vessels.FryingPan, 650, -345, 580);
        var mixture = new Image(pan, Pictures.Stuffing, width: 580);
        var spoon = new Image(pan, Pictures.SpoonStuffing, -70, 105, 120, order: 3) { Turn = -20 };
        var butter = new Item(this, Pantry.ButterPat, 560, -300, 430, order: 12);
        ComeLater(pan, butter);
        Stand(pipkin: -605, guest: 695);
        Alongside(Game.Guest.Enter());
        await Fetch(30, -300);
        await pan.Enter();
        using (Allow(Chicken.Pressed().TakesBack(), cushion.Press))
            foreach (var look in looks)
            {
                await spoon.DroppedOn(Chicken).Saying(Voices.FillIt);
                await Fill(look, spoon, mixture);
            }
        Game.Celebration.Burst(Chicken.Place);
        var test = Test(cushion);
        pan.Leave();
        Stand(pipkin: -560);                         // room to run
        Dish.SlideTo(x: 0);
        await butter.Enter();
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
        foreach (var friend in (Character[])[Game.Guest, Game.Pipkin]) await cushion.Carry(friend);
        Alongside(cushion.LosePea(Game.Guest));
    }

    /// <summary>In it goes, and the turkey swells by more than a size. It tickles, more each time, and the fourth spoon makes everybody hop.</summary>
    async Task Fill(Picture look, Image spoon, Image mixture)
    {
        const float more = 0.085f;
        var spoonful = Array.IndexOf(looks, look) + 1;
        spoon.TurnTo(60, 0.2f);
        await spoon.MoveToPlace(Chicken.ToScene(Chicken.Opening), 0.2f);
        Play(Effects.DropSoft);
        mixture.ScaleTo(mixture.Scale.X - 0.15f, 0.2f);
        Chicken.Squash();
        Chicken.Hop(25 * spoonful, 0.4f);
        Play(Effects.Giggle, speed: 0.7f + 0.15f * spoonful);
        if (spoonful == looks.Length)
        {
            Play(Effects.Hiccup);
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(90, 0.5f);
        }
        Chicken.ScaleTo(Chicken.Scale.Y + more, 0.4f, ease: Ease.Back);
        Chicken.MoveTo(Chicken.Position + new Vector2(0, more * Chicken.Extent.Y), 0.4f, ease: Ease.Back);
        spoon.TurnTo(-20, 0.3f);
        spoon.GoHome();
        Chicken.TintTo(golden[spoonful - 1]);
        await Chicken.Become(look, 0.25f);
    }
}
