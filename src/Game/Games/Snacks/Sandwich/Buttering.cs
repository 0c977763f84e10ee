namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A cheese, and the upper slice: butter shines behind the blade.</summary>
sealed class Buttering : Panel
{
    static readonly Palette[] cheeses = [Palette.Butter, Palette.Cream, Palette.Orange, Palette.Lettuce];
    static readonly Craft spreading = Craft.Cutting with { Words = Voices.SpreadIt, Noise = Loops.Scrub };
    readonly SandwichGame game;
    readonly Tray Cheeses;
    readonly Item Butter;
    readonly Tool Knife;
    readonly Food Slice;

    public Buttering(SandwichGame game) : base(game)
    {
        this.game = game;
        Cheeses = new(this, [.. cheeses.Select(static cheese => Pantry.CheeseSlice.Recoloured(Palette.Honey, cheese))]);
        Cheeses.Lock(last: 1);
        Butter = new(this, Pantry.ButterDish, -640, -300, 330);
        Slice = new(this, Mains.BreadSlice, 590, -280, 380);
        Knife = new(this, spreading, -450, -130, order: 6);
        Wait(Butter, Slice, Knife);
    }

    protected override async Task Steps()
    {
        Serve(0, -340);
        (Slice.Picture, Slice.Looks) = (game.Bread.Slice, [game.Bread.Buttered]);
        await using (await Cheeses.TryOn(Lay, Voices.Cheese))
        {
            await Enter(Slice, Butter, Knife);
            await Knife.DroppedOn(Butter).Saying(Voices.Butter);
        }
        Game.Play(Effects.ButterPlop);
        Alongside(Butter.Squash());
        await Knife.GoesOver(Slice);
        Cheer(Slice);
        Alongside(Leave(Knife, Butter));
        await Close();
        await Next(withCamera: true);
    }

    Task Lay(TrayChoice cheese)
    {
        game.Stored.Set("Cheese", 1);
        return game.Lay(cheese, Mains.LayerCheese.Recoloured(Palette.Butter, cheeses[cheese.Index]), Filling.Cheese.Thick);
    }

    /// <summary>The slice turns over and closes the sandwich.</summary>
    async Task Close()
    {
        await Slice.ScaleTo(new Vector2(1, 0.12f), 0.3f);
        Slice.IsVisible = false;
        await game.Sandwich.Lay(new(this, game.Bread.Layer, Slice.Position.X, Slice.Position.Y, SandwichGame.Wide) { IsOnTop = true }, Bread.Thick);
    }
}
