namespace Pipkin.Games.Meals.Sushi;

/// <summary>A paper door has lost its paper: a volley through its lattice cuts a vegetable smaller, from one friend to the other. The panda wants a slice of each, too.</summary>
sealed class Cutting(SushiGame game) : Panel<SushiGame>(game)
{
    const int Panes = 4;                             // in a row
    static readonly Vector2[] bowlsAt = [new(-790, -120), new(-560, -355), new(790, -120), new(560, -355)];

    protected override async Task Steps()
    {
        var lattice = new Item(this, Pictures.Lattice, 0, -60, 610) { IsLoose = false };
        (Filling Kind, Vessel Bowl, Food Food)[] vegetables = [.. Filling.All.Zip(bowlsAt, (kind, place) =>
        {
            var bowl = new Vessel(this, kind.Ware, place.X, place.Y, 290);
            return (kind, bowl, new Food(bowl.Inside, kind.Vegetable.Whole, 0, 60, kind.Vegetable.Width) { Looks = kind.Vegetable.Looks });
        })];
        var bowls = vegetables.Select(static vegetable => vegetable.Bowl).ToArray();
        ComeLater([lattice, .. bowls]);
        Stand(pipkin: -590, guest: 590);
        Alongside(Enter(bowls));
        await lattice.DropIn();
        var (beside, glazed) = (new List<Task>(), 0);
        for (var left = vegetables.ToList(); left.Count > 0;)
        {
            var food = await OneOf(left.Select(static vegetable => vegetable.Food), left[0].Food).DroppedOn(lattice).Saying(left[0].Kind.Name);
            var taken = left.Find(vegetable => vegetable.Food == food);
            if (taken != left[0]) Game.Speaker.Say(taken.Kind.Name);
            left.Remove(taken);
            var side = MathF.Sign(taken.Bowl.Position.X);            // it is served from its own side
            food.PutOn(this);
            food.IsOnTop = true;
            food.ScaleTo(1.2f, 0.3f);
            food.JumpTo(Over(side), 60, 0.3f);
            Alongside(Hover(food));
            var played = Task.CompletedTask;
            for (var volley = 1; volley <= food.Looks.Length; volley++)
            {
                // A wave or a tap, and it is one cut.
                await lattice.RubbedOn(lattice, 160).OrPressed(lattice, food).Saying(Voices.CutIt).Quietly(volley > 1 || left.Count < 3).ShownAtOnce();
                side = -side;
                played = Strike(food, taken.Kind.Slice, volley, side, played);
            }
            await played;
            while (glazed % Panes > 0) Glaze(taken.Kind.Slice);          // a row for each
            await food.DroppedOn(taken.Bowl).Saying(Voices.PutItIn);
            beside.Add(Sail(food, taken.Bowl, taken.Kind.Slice));
        }
        lattice.Leave();
        await Next();
        await Task.WhenAll(beside);                  // nobody is left with his mouth full

        // Who waves faster than they play is not forgotten.
        async Task Strike(Food food, Picture slice, int volley, int side, Task before)
        {
            const float seconds = 0.13f;
            await before;
            var (hitter, catcher) = side > 0 ? (Game.Pipkin, Game.Guest) : (Game.Guest, Game.Pipkin);
            Play(Effects.Boing, speed: 0.9f + 0.15f * volley);
            hitter.Hop(20 * volley, 0.3f);
            food.TurnTo(360 * volley * side, 2 * seconds);
            await food.MoveTo(lattice.Position + new Vector2(0, 90), seconds, ease: Ease.In);
            Play(Effects.Slice, speed: 0.8f + 0.15f * volley);
            lattice.Wobble(-3 * volley * side, 0.4f);
            Game.Celebration.Burst(food.Place, 6 * volley);
            Alongside(food.Become(food.Looks[volley - 1], 0.1f));
            Glaze(slice);
            await food.MoveTo(Over(side), seconds, ease: Ease.Out);
            food.Turn = 0;
            catcher.OpenMouth(0.3f);
        }

        // One slice sticks in the next pane: a window of vegetables.
        void Glaze(Picture slice)
        {
            var (row, column) = Math.DivRem(glazed++, Panes);
            Alongside(new Image(lattice, slice, 130 * column - 196, 230 - 147 * row, slice.WidthIn(128), order: 1) { LetsPressesThrough = true }.PopUp());
            if (glazed % Panes == 0) Alongside(Shine(row));
        }

        // A full row is a paper window with the sun behind it, and all rows so far dance.
        async Task Shine(int row)
        {
            Game.PlayNote(Effects.Chime, 2 * row);
            new Image(lattice, Pictures.Paper, 0, 230 - 147 * row, 530, order: -1) { Opacity = 0, LetsPressesThrough = true }.FadeTo(1, 0.3f);
            await InARow(lattice.Children.OfType<Image>().Where(static part => part.Order == 1).Reverse().ToArray(), 0.03f, static slice => Alongside(slice.Hop(34, 0.4f)));
        }
    }

    /// <summary>Beside the lattice, and below nobody's eyes.</summary>
    static Vector2 Over(float side) => new(310 * side, -90);

    /// <summary>As long as it is in the air.</summary>
    async Task Hover(Food food)
    {
        while (food.Parent == this) await food.Hop(18, 1);
    }

    async Task Sail(Food slices, Vessel bowl, Picture slice)
    {
        slices.ScaleTo(1, 0.25f);
        await slices.JumpTo(ToLocal(bowl.ToScene(0, 130)), 120, 0.25f, turn: slices.Turn + 360);
        await bowl.Catches(slices);
        Cheer(bowl);
        await Game.PandaRoll.Collect(slice, bowl.Place);
    }
}
