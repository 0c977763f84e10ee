namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>What the jug wears grows in the beds, too. The child pulls it out, and another one shoots up.</summary>
sealed class Plucking(VegetableJuiceGame game) : Panel<VegetableJuiceGame>(game)
{
    const float Apart = 172;
    readonly Dictionary<Item, (Trimming Kind, Vector2 Place)> plants = [];
    readonly HashSet<Trimming> worn = [];

    protected override async Task Steps()
    {
        Sow(Trimming.Slice, -850, -135, 125, Vegetables.CucumberSlice, Vegetables.TomatoSlice, Vegetables.CarrotSlice, Vegetables.RadishSlice);
        Sow(Trimming.Top, -850, -345, 125, Vegetables.ParsleyLeaf, Vegetables.MintLeaf, Vegetables.BasilLeaf);
        Sow(Trimming.Umbrella, -850 + 3 * Apart, -345, 125, Sweets.PaperUmbrellaTeal);
        Sow(Trimming.Straw, 410, -215, 270, Vessels.StrawTeal, Vessels.Straw, Vessels.Straw.Recoloured(Palette.Coral, Palette.Leaf));
        ComeLater([.. plants.Keys]);
        Stand(pipkin: -600, guest: 600);
        Game.Present(this);
        await InARow(plants.Keys, 0.06f, static plant => Alongside(plant.PopUp()));
        var others = Grown(kind => !IsMissing(kind));
        await using (Allow(Any(others.DroppedOn(Game.Glass), others.Pressed()).TakesBack(), plant => Alongside(Pull(plant))))
        {
            while (Game.Finery.Keys.Any(IsMissing)) Alongside(Pull(await Grown(IsMissing).DroppedOn(Game.Glass).Saying(Voices.DecorateIt).Quietly(worn.Count > 0)));
            await Next(withCamera: true);
        }
    }

    void Sow(Trimming kind, float x, float y, float room, params Picture[] looks)
    {
        var deep = kind switch { Trimming.Slice => 145, Trimming.Straw => 125, _ => 75 };
        foreach (var look in looks)
        {
            if (kind == Trimming.Slice) _ = new Image(this, Pictures.Stalk, x, y - 85, 110) { IsFixed = true, LetsPressesThrough = true };
            var plant = VegetableJuiceGame.Plant(this, look, x, y, look.WidthIn(room), deep, order: y > -200 ? 1 : 3);
            plants[plant] = (kind, plant.Position);
            x += Apart;
        }
    }

    /// <summary>An umbrella may be there, or not.</summary>
    bool IsMissing(Trimming kind) => kind != Trimming.Umbrella && !worn.Contains(kind);

    Choice<Item> Grown(Func<Trimming, bool> isMeant) => OneOf(plants.Keys.Where(plant => plant.Parent == this && isMeant(plants[plant].Kind)));

    async Task Pull(Item plant)
    {
        var (kind, place) = plants[plant];
        var (layer, look) = (Game.Finery[kind], plant.Picture);
        worn.Add(kind);
        Play(Effects.Thwip);
        await plant.JumpOnto(Game.Glass, layer.Position.X, layer.Position.Y, scale: look.WidthIn(layer.Room) / plant.Width);
        layer.Wear(look);
        plant.PutOn(this, place.X, place.Y);
        plant.Scale = Vector2.One;
        Alongside(plant.PopUpAnew());
        await Game.Barbell.Lift(look, kind);
    }
}
