namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// Vegetables stand on each other, as high as the room. The child knocks slices out of the lowest, no cat can keep her paws off that, and the others hang in the air until
/// they notice.
/// </summary>
sealed class Cutting(PastaGame game) : Panel<PastaGame>(game)
{
    /// <summary>In the order in which they are cut, and later fried.</summary>
    internal static readonly Cuttable[] Kinds = [Cuttable.Tomato, Cuttable.Onion, Cuttable.Cucumber, Cuttable.Capsicum];
    // How wide each is, and how much higher the next one stands.
    static readonly (float Wide, float High)[] floors = [(330, 238), (300, 212), (460, 196), (260, 250)];
    static readonly Vector2 foot = new(-400, -392), filling = new(430, -340), pile = new(760, -370);
    // Round her hat, like jewels on a crown.
    static readonly Pose[] finery = [new(-74, 112, 66, 12), new(-25, 94, 66, 4), new(27, 94, 66, -4), new(76, 112, 66, -12)];

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var plate = new Item(this, Vessels.PlateYellow, foot.X, foot.Y, 560) { IsLoose = false };
        var radish = Stack(Vegetables.Radish, 170, Kinds.Length);
        Food[] tower = [.. Kinds.Select((kind, floor) => Stack(kind.Whole, floors[floor].Wide, floor)), radish];
        foreach (var (food, kind) in tower.Zip(Kinds)) food.Looks = kind.Looks;
        Vessel[] bowls = [.. Kinds.Select((_, i) => new Vessel(this, PastaGame.Tin, filling.X, filling.Y, 330, order: i))];
        ComeLater(bowls);
        Stand(pipkin: -1500, guest: 120);            // such a large face needs all the room
        Game.Tower.Tin.IsVisible = false;            // among so many others nobody would find it
        foreach (var (i, food) in tower[..Kinds.Length].Index())
        {
            var bowl = bowls[i];
            Game.Say(Kinds[i].Name);
            Alongside(bowl.PopUp());
            while (food.Part < 1)
            {
                await Any(OneOf<Thing>([food]).Played(), OneOf<Thing>([food]).MeantBy(tower[(i + 1)..])).Saying(Voices.CutIt).Quietly(i > 0);
                await Knock(food, tower[(i + 1)..]);
            }
            food.IsLoose = true;
            Alongside(Adorn(i, food.Place));
            await food.DroppedOn(bowl).Saying(Voices.PutItIn).Quietly(i > 0);
            Alongside(Pile(bowls, food, i));
            Alongside(Drop(tower[(i + 1)..], floors[i].High));
        }
        Alongside(Gulp(radish, plate));
        Cheer(bowls[0]);
        await Next();
    }

    protected internal override void TidyUp() => Game.Tower.Tin.IsVisible = true;

    Food Stack(Picture whole, float wide, int floor)
    {
        var foot = Cutting.foot.Y + floors[..floor].Sum(static below => below.High) + whole.DrawnAround(wide).Bottom;
        return new(this, whole, Cutting.foot.X, foot, wide, order: 6 + floor) { HasShadow = false, IsLoose = false };
    }

    /// <summary>With nothing below them they take a look down first.</summary>
    async Task Drop(Food[] others, float high)
    {
        Play(Effects.Whistle);
        await InARow(others, 0.05f, async food =>
        {
            await food.MoveTo(food.Position - new Vector2(0, high), 0.35f, ease: Ease.Bounce);
            await food.Squash(0.2f, 0.3f);
        });
    }

    /// <summary>Full tins stand on each other: a tower again. Once it is whole it makes room for the way on.</summary>
    static async Task Pile(Vessel[] tins, Food food, int number)
    {
        const float high = 152, room = 270;
        var tin = tins[number];
        await tin.Catches(food);
        tin.Order = 10 + number;
        await tin.JumpTo(pile + new Vector2(0, high * number), 120, 0.4f);
        tin.Play(Effects.DropPlate, speed: 1 + 0.1f * number);
        if (number == tins.Length - 1) foreach (var full in tins) full.MoveTo(full.Position - new Vector2(room, 0), 0.4f, ease: Ease.Back);
    }

    /// <summary>All are sliced but this one, and she takes it whole. Radishes are hot.</summary>
    async Task Gulp(Food radish, Item plate)
    {
        await After(0.4f);                           // it has only just come down
        var cat = Game.Guest;
        await cat.Swallow(radish, height: 260, seconds: 0.5f);
        plate.Leave();
        Play(Effects.Kettle);
        cat.OpenMouth(1.2f);
        foreach (var ear in (ReadOnlySpan<float>)[-0.3f, 0.3f]) cat.PuffOut(Interface.SteamPuff, new(ear, 0.35f), 5);
        await cat.Shake(14, 1);
    }

    /// <summary>Out shoots a slice, then two, then three, and into her mouth. All that stands on it jumps, and an onion makes her cry.</summary>
    async Task Knock(Food food, Food[] others)
    {
        food.TakeNextLook();
        Play(Effects.KnockOnce, speed: 0.8f + 0.5f * food.Part);
        Alongside(Slash(food.Place));
        food.Squash(0.3f, 0.3f);
        Alongside(InARow(others, 0.04f, static other => other.Hop(46, 0.3f)));
        var kind = Kinds.First(kind => kind.Looks == food.Looks);
        Alongside(InARow(Enumerable.Range(1, (int)MathF.Round(food.Part * food.Looks.Length)), 0.1f, number => Game.Guest.Swallow(
            new Image(this, kind.Slice, food.Position.X, food.Position.Y, 200, order: 12) { LetsPressesThrough = true }, height: 100 + 70 * number, seconds: 0.45f)));
        if (kind == Cuttable.Onion) Alongside(new Tears(Game.Guest).Flow(0.9f));
        await After(0.1f);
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
        var (cat, (x, y, width, turn, _)) = (Game.Guest, finery[kind]);
        var slice = new Image(cat, kind == 1 ? Art.Vegetables.OnionRing : Kinds[kind].Slice, width: width, order: 4)
        {
            Position = cat.ToLocal(from), LetsPressesThrough = true, IsOnTop = true,
        };
        await slice.JumpTo(new(x, y), 200, 0.8f, turn: turn - 360);
        slice.IsOnTop = false;
        Play(Effects.Boing);
        cat.Cheer();
    }
}
