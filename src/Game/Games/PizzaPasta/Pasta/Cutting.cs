namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Vegetables on a rubber band. The child pulls each down and lets it go: what shoots up past a cat's nose comes back in pieces.</summary>
sealed class Cutting(PastaGame game) : Panel<PastaGame>(game)
{
    /// <summary>In the order in which they are cut, and later fried.</summary>
    internal static readonly Cuttable[] Kinds = [Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber, Cuttable.Capsicum];
    const float High = 230;
    static readonly Vector2 hanging = new(-330, 20), filling = new(480, -340), pile = new(760, -370);
    // A flower behind her ear, a monocle, an earring and a bow: who is so elegant is asked to dinner.
    static readonly Pose[] finery = [new(-146, 60, 104), new(54, 4, 96), new(146, -64, 88), new(0, -186, 128)];

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var basket = new Vessel(this, Ware.Basket, -735, -250, 400);
        Food[] vegetables = [.. Kinds.Select((kind, i) =>
            new Food(basket.Inside, kind.Whole, 72 * (i - 1.5f), 66 + 26 * (i % 2), 1.25f * kind.Width, order: 10 - i) { Looks = kind.Looks, Scale = new(0.62f) })];
        var plate = new Item(this, Vessels.PlateYellow, hanging.X, -360, 460) { IsLoose = false };
        Vessel[] bowls = [.. Kinds.Select((_, i) => new Vessel(this, PastaGame.Tin, filling.X, filling.Y, 330, order: i))];
        ComeLater(bowls);
        Stand(pipkin: -1500, guest: 90);          // such a large face needs all the room
        Game.Tower.Tin.IsVisible = false;            // among so many others nobody would find it
        foreach (var (i, food) in vegetables.Index())
        {
            var bowl = bowls[i];
            Game.Say(Kinds[i].Name);
            Alongside(bowl.PopUp());
            var band = new Rope(this, Palette.Pink, 14);
            food.PutOn(this);
            food.Order = 6;
            food.ScaleTo(1, 0.4f);
            food.JumpTo(hanging, 120, 0.4f);
            band.Hold(food);
            for (var cut = 1; cut <= food.Looks.Length; cut++)
            {
                await Any(OneOf<Thing>([food]).LetGoOn(plate), food.PulledOut(), OneOf<Thing>([food]).Played().TakesBack()).Saying(Voices.PullIt).Quietly(i > 0);
                await ShootUp(food, cut / (float)food.Looks.Length);
            }
            Alongside(band.LetGo());
            Alongside(Adorn(i, food.Place));
            food.MoveTo(hanging.X, plate.Position.Y + 0.4f * food.Height, 0.3f, ease: Ease.Bounce);
            await food.DroppedOn(bowl).Saying(Voices.PutItIn).Quietly(i > 0);
            Alongside(Pile(bowl, food, i));
        }
        Leave(basket, plate);
        Cheer(bowls[0]);
        await Next();
    }

    protected internal override void TidyUp() => Game.Tower.Tin.IsVisible = true;

    /// <summary>Full tins stand on each other: a tower again.</summary>
    static async Task Pile(Vessel tin, Food food, int number)
    {
        const float high = 152;
        await tin.Catches(food);
        tin.Order = 10 + number;
        await tin.JumpTo(pile + new Vector2(0, high * number), 120, 0.4f);
        tin.Play(Effects.DropPlate, speed: 1 + 0.1f * number);
    }

    /// <summary>She can't help it. While it still falls back the child may have it again.</summary>
    async Task ShootUp(Food food, float part)
    {
        const float up = 0.12f;
        var top = hanging + new Vector2(0, High);
        Play(Effects.Twang, speed: 0.8f + 0.5f * part);
        Game.Guest.OpenMouth(0.8f);
        Alongside(Slash(ToScene(top)));
        food.MoveTo(top, up, ease: Ease.Out);
        await After(up);
        food.Part = part;
        food.Squash(0.3f, 0.3f);
        food.MoveTo(hanging, 0.5f, ease: Ease.Bounce);
    }

    async Task Slash(Vector2 place)
    {
        var arm = Game.Guest.ArmTowards(place);
        Alongside(arm.Poke(place));
        Play(Effects.Slice);
        var marks = new Image(this, Pictures.ClawMarks, width: 260, order: Layers.Controls)
        {
            Position = ToLocal(place), LetsPressesThrough = true, Scale = new(0.6f),
        };
        marks.ScaleTo(1.1f, 0.15f);
        await marks.FadeTo(0, 0.25f, delay: 0.2f).AndGone();
        Alongside(arm.DrawBack(0.2f));
    }

    /// <summary>One slice of each is just right for her.</summary>
    async Task Adorn(int kind, Vector2 from)
    {
        var (cat, (x, y, width, _, _)) = (Game.Guest, finery[kind]);
        var slice = new Image(cat, kind == 1 ? Art.Vegetables.OnionRing : Kinds[kind].Slice, width: width, order: 2)
        {
            Position = cat.ToLocal(from), LetsPressesThrough = true, IsOnTop = true,
        };
        await slice.JumpTo(new(x, y), 200, 0.8f, turn: -360);
        slice.IsOnTop = false;
        Play(Effects.Boing);
        cat.Cheer();
    }
}
