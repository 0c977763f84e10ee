namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>Pipkin's own, in a pan beside all the work. It cooks by itself, and every now and then he salts it.</summary>
sealed class Supper
{
    const float Size = 0.38f;
    static readonly Vector2 over = new(20, 250);     // the pan, from the middle of the stove
    readonly Character cook;
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Image spoon, shaker;
    readonly Particles puffs, grains;

    public Supper(Panel panel, Character cook, float x, float y)
    {
        this.cook = cook;
        stove = new(panel, x, y) { Scale = new(Size) };
        pan = new(stove);
        foreach (var (place, part) in new[] { (-110, Vegetables.MushroomChopped), (0, Vegetables.TomatoChopped), (110, Vegetables.OnionChopped) })
            pan.Piece(part, 210, new(place, 0)).Stand();
        spoon = new(pan.Inside, Vessels.WoodenSpoon, pan.Middle.X - 90, pan.Middle.Y + 130, 120, order: Layers.Surface + 50) { Turn = 24 };
        shaker = new(cook.Right.Paw, Vessels.SaltShaker, 0, 40, 90) { IsVisible = false };
        puffs = new(pan, Sprays.Steam, pan.Middle.X, pan.Middle.Y, order: 4);
        grains = new(panel, Sprays.Falling(Pantry.SaltGrains), order: Layers.Controls - 3);
    }

    /// <summary>As long as the table stands.</summary>
    public async Task Cook()
    {
        await stove.TurnOn();
        while (true)
        {
            puffs.Burst(8);
            spoon.Wobble();
            await After(2);
            await Salt();
            await After(3.3f);
        }
    }

    async Task Salt()
    {
        var place = stove.Position + Size * over;
        shaker.IsVisible = true;
        for (var shake = 0; shake < 2; shake++)
        {
            await cook.Right.Poke(place + new Vector2(0, 60));
            await cook.Right.Poke(place);
            grains.Burst(6, place - new Vector2(0, 40));
            cook.Play(Effects.ShakeSalt, volume: 0.5f);
        }
        await cook.Right.DrawBack();
        shaker.IsVisible = false;
    }

    /// <summary>He puts the salt away, however far he has come.</summary>
    public void End()
    {
        shaker.Remove();
        cook.Right.Lift(0, 0, part: 0);
    }
}
