namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Mushroom, olive and kebab are skated to pieces on the ice, and their slices are shot into the goal. Some stick to the ice: a face. At last it laughs.</summary>
sealed class Skating : Panel<CheesePizzaGame>
{
    const int Slices = 4;
    const float Large = 480;
    static readonly Cuttable[] kinds = [Cuttable.Mushroom.CutInto(Vegetables.MushroomCut2), Cuttable.Olive, Cuttable.Kebab];
    // Of the face, from its middle: the right one of two.
    static readonly (float X, float Y, float Width, float Turn)[] features = [(290, 120, 185, -35), (125, 45, 190, 0), (285, -55, 150, 0)];
    readonly KnifeBoard ice;
    readonly Pond pond;
    readonly Item goal;
    readonly Food[] foods;
    int goals;

    public Skating(CheesePizzaGame game) : base(game)
    {
        ice = new(this, -70, -200, 900, look: Pictures.Pond);
        pond = new(ice);
        goal = new(this, Pictures.Goal, 690, -90, 500) { IsLoose = false };
        foods = [Lay(0, -750, -120), Lay(1, -750, -390), Lay(2, 690, -395)];
        ComeLater([ice, goal, .. foods]);
    }

    Food Lay(int kind, float x, float y) => new(this, kinds[kind].Whole, x, y, 1.9f * kinds[kind].Width, order: 2) { Looks = kinds[kind].Looks };

    /// <summary>From a little above: the pond is nearly round, and faces are near.</summary>
    protected internal override View View { get; } = new(80, new(1.15f, 1.5f), 1);

    protected override async Task Steps()
    {
        Stand(pipkin: -430);
        Alongside(Enter([goal, .. foods]));
        await ice.DropIn();
        await ice.CutsAll([.. foods.Zip(kinds, static (food, kind) => (food, kind.Name))], async food =>
        {
            await food.DroppedOn(goal).Saying(Voices.InItGoes);
            return Score(food);
        }, apart: SkateThrough);
        Cheer(ice);
        Alongside(Game.Pet.GiveSnowball());
        await Next();
    }

    /// <summary>It makes itself large, and each stroke goes right through it.</summary>
    async Task SkateThrough(Food food)
    {
        food.ScaleTo(MathF.Max(1, Large / food.Width), 0.3f, ease: Ease.Back);
        for (var cut = 1; cut <= food.Looks.Length; cut++)
            await pond.Crossed(() =>
            {
                food.Part = cut / (float)food.Looks.Length;
                Play(Effects.Slice);
                food.Squash(0.15f, 0.3f);
                Alongside(Game.Pet.Start());
            });
    }

    /// <summary>Slice after slice glides over the ice into the net. At the third shot the goal itself turns a somersault.</summary>
    async Task Score(Food food)
    {
        var (slice, row) = (kinds[Array.IndexOf(foods, food)].Slice, goals++);
        food.IsVisible = false;
        Play(Effects.WhooshIn);
        await InARow([.. Enumerable.Range(0, Slices)], 0.08f, async i =>
        {
            var puck = new Image(goal, slice, width: 108, order: 1 + row) { Position = goal.ToLocal(food.Place), LetsPressesThrough = true };
            puck.TurnTo(360, 0.4f);
            await puck.MoveTo(112 * (i - (Slices - 1) / 2f), 58 - 62 * row, 0.4f);
            Game.PlayNote(Effects.Pop, i + row);
            goal.Squash(0.08f, 0.2f);
        });
        Freeze(slice, row);
        Cheer(goal);
        Game.Guest.Cheer();
        if (goals < foods.Length) return;
        Alongside(Laugh());
        Play(Effects.Whee);
        await goal.JumpTo(goal.Position, 260, 0.7f, turn: 360);
        goal.Turn = 0;
    }

    /// <summary>Two slices have stuck to the ice.</summary>
    void Freeze(Picture slice, int row)
    {
        var (x, y, width, turn) = features[row];
        foreach (var side in (int[])[-1, 1])
            Alongside(new Image(ice, slice, side * x, y, width, order: 1) { Turn = side * turn, LetsPressesThrough = true }.PopUp());
    }

    /// <summary>Now it has all that it needs for that.</summary>
    async Task Laugh()
    {
        var mouth = new Image(ice, Pictures.IceGrin, 0, -85, 300, order: 1) { IsVisible = false, LetsPressesThrough = true };
        await mouth.PopUp();
        for (var ha = 0; ha < 3; ha++)
        {
            Play(Effects.Giggle, speed: 0.8f + 0.1f * ha);
            await mouth.Squash(0.3f, 0.3f);
        }
    }

    protected internal override void TidyUp() => Game.Pet.TakeSnowball();
}
