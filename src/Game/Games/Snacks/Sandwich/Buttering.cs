namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A cheese, and the upper slice: butter shines behind the blade.</summary>
sealed class Buttering : Panel<SandwichGame>
{
    static readonly Palette[] cheeses = [Palette.Butter, Palette.Cream, Palette.Orange, Palette.Lettuce];
    static readonly Craft spreading = Craft.Cutting with { Words = Voices.SpreadIt, Noise = Loops.Scrub, Distance = 900, Breadth = 110 };
    readonly Tray cheeseTray;
    readonly Item butter;
    readonly Tool knife;
    readonly Item plate;
    readonly Food slice;

    public Buttering(SandwichGame game) : base(game)
    {
        cheeseTray = new(this, [.. cheeses.Select(static cheese => Pantry.CheeseSlice.Recoloured(Palette.Honey, cheese))]);
        cheeseTray.Lock(last: 1);
        butter = new(this, Pantry.ButterDish, -740, -340, 330);
        plate = new(this, Vessels.PlateWhite, 590, -330, 500);
        slice = new(plate, Mains.BreadSlice, 0, 40, 380) { Scale = new(1, 0.45f) };
        knife = new(this, spreading, -470, -330, order: 6);
        ComeLater(butter, plate, knife);
    }

    protected override async Task Steps()
    {
        Serve(0, -340);
        (slice.Picture, slice.Looks) = (Game.Bread.Slice, [Game.Bread.Buttered]);
        await using (await cheeseTray.TryOn(Lay, Voices.Cheese))
        {
            await Enter(plate, butter, knife);
            Alongside(Game.Ladybird.LandOn(plate, 150, -55));
            await knife.DroppedOn(butter).Saying(Voices.Butter);
        }
        Play(Effects.ButterPlop);
        butter.Squash();
        Alongside(Game.Ladybird.Spread());
        await knife.WorkOn(slice);
        Cheer(slice);
        Leave(knife, butter);
        await slice.ScaleTo(new Vector2(1, 0.12f), 0.3f);            // it turns over and closes the sandwich
        Game.Ladybird.CloseSandwich();
        Alongside(Game.Ladybird.LandOn(Game.Pipkin, 30, 205));
        plate.Leave();
        await Game.Sandwich.LayAs(Game.Bread.Layer, slice, Bread.Thick);
        await Next(withCamera: true);
    }

    Task Lay(TrayChoice cheese)
    {
        Game.Stored.Set("Cheese", 1);
        return Game.Sandwich.TryOn(cheese, Mains.LayerCheese.Recoloured(Palette.Butter, cheeses[cheese.Index]), Filling.Cheese.Thick);
    }
}
