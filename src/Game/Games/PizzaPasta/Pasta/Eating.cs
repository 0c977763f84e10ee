namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// The cat tastes the pasta: not bad at all, for something that isn't in a tin. Two forkfuls, each as large as what is missing from the heap, and then all
/// the rest. One piece of each gets away, and suits whoever it lands on.
/// </summary>
sealed class Eating(PastaGame game) : Panel<PastaGame>(game)
{
    static readonly Vector2 brim = new(-96, 176), collar = new(0, -176), hat = new(0, 196);
    const float Forkful = 0.15f, Foot = -90;          // of the heap

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var taken = 0;
        Image[] forkfuls = [.. new[] { -150, 150 }.Select(x => Passing(new Image(Dish, Game.Shape.Forkful, x, 36, 160, order: 3) { IsVisible = false }))];
        var (meal, cat) = (Game.Meal, Game.Guest);
        foreach (var forkful in forkfuls) (forkful.Picture, forkful.IsVisible) = (Game.Shape.Forkful, true);
        Serve(-40, -285, scale: 1.5f);               // before her, and before him
        Stand(pipkin: -640, guest: 590);
        var steam = new Particles(this, Sprays.Steam, -40, 60, order: 3) { Flows = true };
        Image[] servings = [.. forkfuls, meal];
        cat.Likes = Game.Pipkin.Likes = servings.Contains;
        Allow(OneOf(servings).DroppedOn(Game.Pipkin).TakesBack(), Share);
        await Each(servings, left => Any(
            OneOf(left.Where(serving => serving != meal || left.Count == 1)).DroppedOn(cat),
            OneOf(left).MeantBy(meal)).Saying(left.Count == servings.Length ? Voices.IAmHungry : Voices.MorePlease), async serving =>
        {
            if (serving != meal) Shrink(meal);
            await cat.Eat(serving);
            if (serving == forkfuls[0]) await Lose(cat, brim);
            else if (serving != meal) await Lose(Game.Pipkin, collar);
        });
        steam.Flows = false;
        Play(Effects.Burp);
        cat.OpenMouth(0.6f);
        Alongside(Lose(Game.Pipkin, hat));

        // There is enough for him, too.
        async Task Share(Image serving)
        {
            var piece = new Image(this, Game.Shape.Piece, width: 130, order: 9) { Position = ToLocal(serving.Place) };
            serving.GoHome();
            await Game.Pipkin.Taste(piece);
            Game.Pipkin.Thank();
        }

        // It still stands on its plate.
        void Shrink(Image meal)
        {
            meal.ScaleTo(1 - Forkful * ++taken, 0.4f, ease: Ease.Back);
            meal.MoveTo(meal.Rest + new Vector2(0, Forkful * Foot), 0.4f, ease: Ease.Back);
        }
    }

    // Who has eaten pays at the same table.
    protected internal override bool EndsBehindCurtain => false;

    async Task Lose(Character wearer, Vector2 place)
    {
        var piece = new Image(wearer, Game.Shape.Piece, width: 92, order: 3) { Position = wearer.ToLocal(Dish.Place), LetsPressesThrough = true };
        await piece.JumpTo(place, 130, 0.5f, turn: 360);
        Play(Effects.Boing);
        await piece.Squash(0.3f);
    }
}
