/*
 * Steps lets a cheese be chosen, has the knife take butter to Game.Top, and closes the sandwich.
 * Lay answers each choice in the tray, Surf brings the pat from the knife onto the slice with
 * Pipkin riding on it, and Close lays the slice on Game.Sandwich. Surf must be over before Close,
 * since both move Game.Top.
 */
namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>A cheese, and butter for the upper slice: the pat that slides off the knife is a surfboard, and Pipkin is on it before it stops.</summary>
sealed class Buttering(SandwichGame game) : Panel<SandwichGame>(game)
{
    /// <summary>
    /// The order counts: Lay looks a choice up here by its index in the tray. It also has to stand
    /// above ladybirds, which reads its length, as static fields are set from top to bottom.
    /// </summary>
    static readonly Palette[] cheeses = [Palette.Butter, Palette.Cream, Palette.Orange, Palette.Lettuce];
    /// <summary>Cheese is brought by air.</summary>
    static readonly TrayLook ladybirds = TrayLook.Held(Pictures.Ladybird, 170, cheeses.Length, y: -78, size: 136, open: new(106, 235)) with { Noise = Effects.Hum, Sway = 1 };

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var cheeseTray = new Tray(this, [.. cheeses.Select(static cheese => Pantry.CheeseSlice.Recoloured(Palette.Honey, cheese))], ladybirds);
        var butter = new Item(this, Pantry.ButterDish, 720, -240, 300);
        var knife = new Item(this, Vessels.Knife, 690, -380, 150, order: 6) { Lies = Item.Lying };
        var pat = new Image(knife, Pantry.ButterPat, 0, -110, 130, order: 1) { IsVisible = false, LetsPressesThrough = true };
        ComeLater(butter, knife);
        cheeseTray.Lock(last: 1);
        Serve(-700, -375, scale: 0.78f);
        Stand(pipkin: -430, guest: 650);
        Game.Top.LieOn(this, 100, -320, scale: 0.8f);
        // What TryOn returns is disposed at the closing brace, so the trying on ends only after
        // the knife has been dropped on the butter.
        await using (await cheeseTray.TryOn(Lay, Voices.Cheese))
        {
            await Enter(butter, knife);
            await knife.DroppedOn(butter).Saying(Voices.Butter);
        }
        Play(Effects.ButterPlop);
        butter.Squash();
        pat.IsVisible = true;
        await knife.ComesTo(Game.Top, [Game.Top, knife], Voices.SpreadIt);
        await Surf(pat, knife);
        butter.Leave();
        await Close();
        Dish.SlideTo(x: 60);
        await Next(withCamera: true);
    }

    Task Lay(TrayChoice cheese)
    {
        Game.Stored.Set("Cheese", 1);
        Game.Cheese = cheeses[cheese.Index];
        return Game.Sandwich.TryOn(cheese, Mains.LayerCheese.Recoloured(Palette.Butter, Game.Cheese), 0.05f);
    }

    async Task Surf(Image pat, Thing knife)
    {
        // The pat hangs on the knife until now, and would leave with it.
        pat.PutOn(this);
        knife.Leave();
        pat.IsOnTop = true;
        pat.TurnTo(0, 0.2f);
        var (pipkin, home) = (Game.Pipkin, Game.Pipkin.Rest);
        Alongside(pipkin.GetOn(pat, new(0, 165), 0.62f, order: -1));
        await pat.JumpTo(Game.Top.ToScene(-280, 200), 60, 0.4f);
        Play(Effects.Whee);
        pipkin.OpenMouth(1.2f);
        await Game.Top.Surf(pat, Game.Bread.Buttered);
        // He is put back on the game before the pat is removed, or he would go with it. Riding
        // gave him order -1 and scale 0.62, so both are set anew, and he jumps to the place
        // remembered in home.
        pipkin.PutOn(Game);
        pipkin.Order = Layers.Friends;
        pat.Remove();
        pipkin.ScaleTo(View.Friend, 0.4f);
        Alongside(pipkin.JumpTo(home, 150, 0.4f));
    }

    /// <summary>Once more everybody sees the flower. Down comes the slice, and out come the sauces.</summary>
    async Task Close()
    {
        await Game.Top.Rise();
        // The sauces go in before the slice is laid, so that it comes down on top of them.
        Game.Sandwich.Add(Pictures.FourSauces, 0.03f).Position -= new Vector2(0, 18);
        await Game.Sandwich.LayAs(Game.Bread.Layer, Game.Top, Bread.Thick);
        Game.Ladybird.GetLunch();
    }
}
