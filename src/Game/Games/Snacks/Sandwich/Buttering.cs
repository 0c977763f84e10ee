namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A cheese, and the upper slice: butter shines behind the blade.</summary>
sealed class Buttering : Panel<SandwichGame>
{
    static readonly Palette[] cheeses = [Palette.Butter, Palette.Cream, Palette.Orange, Palette.Lettuce];
    static readonly Craft spreading = Craft.Cutting with { Words = Voices.SpreadIt, Noise = Loops.Scrub };
    readonly Tray Cheeses;
    readonly Item Butter;
    readonly Tool Knife;
    readonly Item Plate;
    readonly Food Slice;

    public Buttering(SandwichGame game) : base(game)
    {
        Cheeses = new(this, [.. cheeses.Select(static cheese => Pantry.CheeseSlice.Recoloured(Palette.Honey, cheese))]);
        Cheeses.Lock(last: 1);
        Butter = new(this, Pantry.ButterDish, -740, -340, 330);
        Plate = new(this, Vessels.PlateWhite, 590, -330, 500);
        Slice = new(Plate, Mains.BreadSlice, 0, 40, 380) { Scale = new(1, 0.45f) };
        Knife = new(this, spreading, -470, -330, order: 6);
        ComeLater(Butter, Plate, Knife);
    }

    protected override async Task Steps()
    {
        Serve(0, -340);
        (Slice.Picture, Slice.Looks) = (Game.Bread.Slice, [Game.Bread.Buttered]);
        await using (await Cheeses.TryOn(Lay, Voices.Cheese))
        {
            await Enter(Plate, Butter, Knife);
            Alongside(Game.Ladybird.LandOn(Plate, 150, -55));
            await Knife.DroppedOn(Butter).Saying(Voices.Butter);
        }
        Game.Play(Effects.ButterPlop);
        Butter.Squash();
        await Knife.GoesOver(Slice, Game.Ladybird.Spread);
        Cheer(Slice);
        Leave(Knife, Butter);
        await Slice.ScaleTo(new Vector2(1, 0.12f), 0.3f);            // it turns over and closes the sandwich
        Game.Ladybird.CloseSandwich();
        Alongside(Game.Ladybird.LandOn(Game.Pipkin, 30, 205));
        Plate.Leave();
        await Game.Sandwich.LayAs(Game.Bread.Layer, Slice, Bread.Thick);
        await Next(withCamera: true);
    }

    Task Lay(TrayChoice cheese)
    {
        Game.Stored.Set("Cheese", 1);
        return Game.Sandwich.TryOn(cheese, Mains.LayerCheese.Recoloured(Palette.Butter, cheeses[cheese.Index]), Filling.Cheese.Thick);
    }
}
