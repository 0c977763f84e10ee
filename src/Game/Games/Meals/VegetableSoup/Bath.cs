namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>So large a bowl of warm soup, and it rains outside: they sit in it up to their chins, and eat and drink it from there.</summary>
sealed class Bath(VegetableSoupGame game) : Tasting
{
    const int Sips = 6;
    const float Apart = 148, Size = 0.53f, Chin = 37, Seat = 8, Floor = -55, Least = 0.75f;
    readonly Stack<Content> left = new(game.Garnish.Floating);
    int sips, given;

    public override bool IsOver => sips == Sips && left.Count == 0;

    /// <summary>Splash!</summary>
    /// <param name="side">Of the bowl.</param>
    public static async Task GetIn(VegetableSoupGame game, Character friend, int side, float delay)
    {
        const float high = 1200;
        var bowl = game.Bowl;
        // What is below the rim is behind it.
        friend.PutOn(new Crop(bowl.Inside, 0, bowl.Middle.Y + Floor + high / 2, 2400, high, Layers.Falling));
        (friend.IsOnItsFeet, friend.IsOnTop) = (false, true);
        friend.ScaleTo(Size, 0.5f);
        await friend.JumpTo(new(side * Apart, Chin - Floor - high / 2), 330, 0.55f, delay: delay);
        (friend.IsOnItsFeet, friend.IsOnTop) = (true, false);
        friend.Play(Effects.Splash);
        bowl.SquashDown(0.08f, 0.4f);
        new Particles(bowl, Sprays.Spatter(Interface.OilDrop), side * Apart, bowl.Middle.Y, order: 4).Burst(12);
        friend.Cheer();
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        await game.Splash;                           // nobody eats in the air
        if ((given++ % 2 == 0 || sips == Sips) && left.TryPop(out var piece)) await friend.Taste(piece);
        else if (sips < Sips)
        {
            var height = float.Lerp(1, Least, ++sips / (float)Sips);      // nobody wants to sit in the dry
            friend.Play(Effects.Slurp);
            game.Soup.SinkTo(height, 0.5f);
            foreach (var bather in (Character[])[game.Pipkin, game.Guest]) bather.MoveTo(bather.Rest - new Vector2(0, Seat / Sips), 0.5f);
            await friend.Gulp(2);
            friend.Thank();
        }
    }
}
