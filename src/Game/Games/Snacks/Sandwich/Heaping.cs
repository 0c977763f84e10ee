namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>
/// Beside the bread lies all that belongs on it, and there is always more. On the bread lies a caterpillar, and each slice becomes a part of it, until it is the
/// longest in the world, and bites its own tail. All of it is a sandwich.
/// </summary>
sealed class Heaping : Panel<SandwichGame>
{
    const float Thick = 1.3f;                        // seven fat layers of fourteen halves
    const float Aside = 0.44f;                       // how far the right half lies, as a part of the whole layer
    const int Shown = 8;                             // at once
    const float Large = 285;                         // a slice
    static readonly Vector2 nearest = new(500, 145), next = new(285, 290);       // of four on either side of the bread, seen from its middle
    static readonly Vector2 middle = new(0, -200);   // of the leaf
    /// <summary>From the lowest up, and the child finds two slices of each. So much of the same would be a wall: there is red lettuce, too, and yellow tomato.</summary>
    static readonly (Filling Kind, Picture Slice, Picture Half)[] layers =
    [
        (Filling.Lettuce, Vegetables.LettuceLeaf, Pictures.HalfLettuce),
        (Filling.Tomato, Pictures.TomatoStar, Pictures.HalfTomato),
        (Filling.Cucumber, Pictures.CucumberButterfly, Pictures.HalfCucumber),
        (Filling.Onion, Pictures.OnionDaisy, Pictures.HalfOnion),
        (Filling.Lettuce, Vegetables.LettuceLeaf.Recoloured(Palette.Leaf, Palette.Jam), Pictures.HalfLettuce.Recoloured(Palette.Lettuce, Palette.Jam)),
        (Filling.Tomato, Pictures.TomatoStar.Recoloured(Palette.Red, Palette.Butter), Pictures.HalfTomato.Recoloured(Palette.Red, Palette.Butter)),
        (Filling.Cucumber, Pictures.CucumberButterfly, Pictures.HalfCucumber),
    ];
    /// <summary>They grow behind the table, and a slice lies on each.</summary>
    static readonly TrayLook daisies = TrayLook.Held(Pictures.BreadDaisy, 232, Bread.Kinds.Length, y: 85, size: 145, open: new(0, 312)) with
    { Shut = new(0, 130), Grows = true, Noise = Effects.Whistle, Sway = 1 };
    readonly Tray breads;
    readonly Image bread;
    readonly Caterpillar caterpillar;
    readonly Dictionary<Image, Filling> slices = [];

    public Heaping(SandwichGame game) : base(game)
    {
        breads = new(this, [.. Bread.Kinds.Select(static bread => bread.Slice)], daisies) { Key = SandwichGame.BreadKey };
        breads.Lock(last: 1);
        bread = new(this, Bread.Kinds[0].Slice, middle.X, middle.Y, 665, order: 2) { IsVisible = false };
        caterpillar = new(this, -230, -430);
        SandwichGame.SpreadCloth(this);
        foreach (var (i, (kind, slice, _)) in layers.Concat(layers).Index())
        {
            var (row, column) = ((i / 2 + i / 4) % 2, i / 4 % 2);
            var place = middle + new Vector2((i % 2 * 2 - 1) * (nearest.X + column * next.X), nearest.Y - row * next.Y);
            slices[new(this, slice, place.X, place.Y, slice.WidthIn(Large), order: 3)] = kind;
        }
        ComeLater([.. slices.Keys]);
    }

    /// <summary>So long a caterpillar needs room.</summary>
    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        Stand(pipkin: -560, guest: 680);
        var trying = await breads.TryOn(Lay, Voices.Bread);
        Alongside(caterpillar.LieOn(middle));
        await InARow(slices.Keys.Take(Shown), 0.03f, static slice => slice.PopUp());
        var drool = Passing(new Drool(Game.Guest));
        var (found, waiting) = (0, new Queue<Image>(slices.Keys.Skip(Shown)));
        await Each(slices.Keys, left => OneOf(left.Except(waiting).ToArray()).Played().Saying(slices[left[0]].Name).Quietly(), async slice =>
        {
            Scene.PlayNote(Effects.GlassRing, found++ / 2);
            Play(Effects.BiteCrunchy, speed: 1.4f);
            if (waiting.TryDequeue(out var other))       // there is always another one
            {
                other.Position = slice.Rest;
                Alongside(other.PopUp());
            }
            Alongside(caterpillar.Find(slice));
            drool.Grow();
            await trying.End();
        });
        await After(0.35f);
        drool.Slurp();
        await caterpillar.BiteItself();
        await CurlUp();
        await Topple();
        await Next(Game.Sandwich);
    }

    async Task Lay(TrayChoice choice)
    {
        (bread.Picture, bread.IsVisible, bread.Position) = (Game.Bread.Slice, true, ToLocal(choice.Start));
        await bread.JumpTo(middle, 90, 0.4f);
        Play(Effects.DropSoft);
        bread.Squash(0.05f);
    }

    /// <summary>Part after part it hops onto the bread, and all of it lies on each other.</summary>
    async Task CurlUp()
    {
        Image[] parts = [.. caterpillar.Body];
        caterpillar.LetGo();
        Play(Effects.Whee);
        caterpillar.JumpTo(middle + new Vector2(0, 60), 150, 0.4f);
        await InARow(parts, 0.03f, part => part.JumpTo(middle, 150, 0.3f).AndGone());
        Heap();
        bread.IsVisible = false;
        Game.Celebration.Burst(bread.Place, 40);
        Serve(0, -330, scale: 1.5f);
        caterpillar.PutOn(Game.Sandwich, 0, Game.Sandwich.High + 50);        // it looks down from there
        caterpillar.Scale = new(0.6f);
        await Dish.PopUp();
    }

    /// <summary>Two halves make a layer.</summary>
    void Heap()
    {
        var sandwich = Game.Sandwich;
        Add(Game.Bread.Layer, Bread.Thick);
        foreach (var (kind, _, half) in layers)
        {
            var left = Add(half, Thick * kind.Thick);
            _ = new Image(sandwich, half, left.Position.X + Aside * sandwich.Width, left.Position.Y, sandwich.Width, left.Order);
        }

        // No two of them lie quite alike.
        Image Add(Picture look, float thick)
        {
            var layer = sandwich.Add(look, thick);
            layer.Position += new Vector2(16 * MathF.Sin(layer.Position.Y), 0);
            return layer;
        }
    }

    /// <summary>Over it goes, on top of somebody very small! Oof... and up it flies again, and stands.</summary>
    async Task Topple()
    {
        await Game.Ladybird.StandBeside(Game.Sandwich);
        Play(Effects.Whee);
        Game.Sandwich.TurnTo(-75, 0.5f, ease: Ease.In);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.OpenMouth(1.5f);
        await After(0.5f);
        Play(Effects.DropPlate);
        Game.Sandwich.Squash();
        await After(0.6f);
        Game.Sandwich.Hop(150, 0.6f);
        Play(Effects.Boing);
        Game.Ladybird.Push(Game.Sandwich);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Cheer(1);
    }

    protected internal override void TidyUp()
    {
        Game.Sandwich.Turn = 0;
        caterpillar.Remove();
    }
}
