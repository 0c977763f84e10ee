namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>The cat doesn't move a whisker. But whatever lies on her portrait, she soon wears too, to match.</summary>
sealed class Model(Character cat, Item portrait)
{
    const float Large = 1.5f;
    static readonly Vector2 pose = new(-300, 900);
    const int Most = 10;
    const int Calm = 3;                              // toppings, until she can't help it
    // Where her paws are then.
    static readonly (Vector2 Left, Vector2 Right)[] poses = [(new(-165, 20), new(100, -200)), (new(-100, -200), new(165, 20)), (new(-175, 90), new(175, 90))];
    readonly HashSet<Image> matched = [];
    readonly List<Twin> worn = [];

    /// <summary>Takes her seat, and looks noble.</summary>
    public async Task Sit(float x)
    {
        (cat.Scale, cat.Position, cat.Stares) = (new(Large), new(x, cat.HeightAt(View.Usual, Large)), pose);
        await cat.Enter();
    }

    public void Match(Image sticker)
    {
        if (matched.Add(sticker)) Alongside(Peek(sticker));
    }

    /// <summary>What is meant for her and not for the portrait is gone at once. Nobody has moved.</summary>
    public async Task SnapUp(TrayChoice topping)
    {
        await cat.Taste(new Image(cat, topping.Picture, width: topping.Width / Large) { Position = cat.ToLocal(topping.Start) });
        cat.Stares = pose;
    }

    public async Task SeeHerself()
    {
        cat.LayDownPaws();
        cat.Stares = portrait.Place;
        cat.Scene.Speaker.Say(Voices.ThatsMe);
        cat.Cheer();
        await cat.PointAt(portrait.Place);
        await cat.Jump();
    }

    async Task Peek(Image sticker)
    {
        await After(0.4f);
        cat.Stares = sticker.Place;
        await After(0.4f);
        var twin = new Twin(cat, sticker, portrait);
        worn.Add(twin);
        if (worn.Count > Most && worn.Find(static old => !old.IsGlass) is { } old)         // she never takes off her glasses
        {
            worn.Remove(old);
            Alongside(old.HopOff());
        }
        cat.Play(Effects.Pop);
        if (worn.Count % Calm == 0) Pose(worn.Count / Calm - 1);
        await twin.Squash(0.3f);
        cat.Stares = pose;
    }

    /// <summary>More and more like a star.</summary>
    void Pose(int number)
    {
        var (left, right) = poses[number % poses.Length];
        Alongside(cat.Left.Raise(left.X, left.Y));
        Alongside(cat.Right.Raise(right.X, right.Y));
        cat.Play(Effects.Camera);
        cat.Squash(0.05f);
    }

    /// <summary>Lies on her face as the sticker lies on the pizza, and goes where that goes.</summary>
    sealed class Twin(Character cat, Image sticker, Item portrait) : Image(cat, sticker.Picture, width: sticker.Width * Size, order: 3)
    {
        const float Size = 0.44f;
        const float Free = 0.75f, Smile = 78;        // eyes and nose, and round her mouth
        static readonly Vector2 eye = new(54, 4), portrayed = new(0.35f, 0.25f);     // her left one, and where anybody lays it on a pizza
        const float Near = 0.3f, Glasses = 100;
        static readonly Vector2 face = new(0, 5), room = new(150, 128);

        public bool IsGlass { get; private set; }

        protected override void Advance(float seconds)
        {
            (IsVisible, Turn) = (sticker.Parent == portrait, sticker.Turn);
            var way = sticker.Position / portrait.Extent;
            var side = new Vector2(MathF.Sign(way.X), 1);
            IsGlass = sticker.Picture == Vegetables.OliveBlackRing && Vector2.Distance(way * side, portrayed) < Near;
            if (IsGlass)
            {
                (Position, Scale) = (eye * side, new(Glasses / Width));      // she looks through it
                return;
            }
            Scale = Vector2.One;
            var place = face + room * way * (way.Length() is > 0 and var far ? (Free + (1 - Free) * far) / far : 0);
            var mouth = cat.ToLocal(cat.Mouth);
            Position = mouth + (place - mouth) * MathF.Max(1, Smile / Vector2.Distance(place, mouth));
        }
    }
}
