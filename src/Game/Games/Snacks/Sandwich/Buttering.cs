namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A cheese, and the upper slice: butter shines behind the blade.</summary>
sealed class Buttering(SandwichGame game) : Panel<SandwichGame>(game)
{
    static readonly Palette[] cheeses = [Palette.Butter, Palette.Cream, Palette.Orange, Palette.Lettuce];
    static readonly Craft spreading = Craft.Cutting with { Words = Voices.SpreadIt, Noise = Loops.Scrub, Distance = 900, Breadth = 110 };

    protected override async Task Steps()
    {
        var cheeseTray = new Tray(this, [.. cheeses.Select(static cheese => Pantry.CheeseSlice.Recoloured(Palette.Honey, cheese))]);
        var butter = new Item(this, Pantry.ButterDish, -740, -340, 330);
        var plate = new Item(this, Vessels.PlateWhite, 590, -330, 500);
        var slice = new Food(plate, Game.Bread.Slice, 0, 40, 380) { Looks = [Game.Bread.Buttered], Scale = new(1, 0.45f) };
        var knife = new Tool(this, spreading, -470, -330, order: 6);
        ComeLater(butter, plate, knife);
        cheeseTray.Lock(last: 1);
        Serve(0, -340);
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
        // It sinks into the sauces, so that the bread lies on them.
        return Game.Sandwich.TryOn(cheese, Mains.LayerCheese.Recoloured(Palette.Butter, cheeses[cheese.Index]), 0.03f);
    }
}
