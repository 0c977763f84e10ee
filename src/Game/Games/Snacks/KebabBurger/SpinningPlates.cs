namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>One more burger, between skewers: whoever gets a mouthful throws up a plate, and there it goes round.</summary>
sealed class SpinningPlates : Thing
{
    const float Apart = 102, Gap = 255;              // in the middle there is room for the burger
    static readonly Picture[] looks = [Vessels.PlateYellow, Vessels.PlateTeal, Vessels.PlateCoral, Vessels.PlateGreen, Vessels.PlatePink, Vessels.PlateBlue];
    readonly Image[] skewers;
    readonly List<Image> plates = [];                // those that spin
    int thrown;

    public SpinningPlates(Game game) : base(game)
    {
        IsVisible = false;
        var stand = new Image(this, Vessels.PlateLongCoral, width: 1180);
        _ = new Shadow(stand, stand);
        skewers = [.. looks.Select((_, i) => Skewer(stand, i))];      // not in the burger: with that they would come down
    }

    static Image Skewer(Image stand, int i)
    {
        var (side, place) = (i % 2 == 0 ? -1 : 1, i / 2);
        var skewer = new Image(stand, Vessels.Skewer, side * (Gap + Apart * (place + 0.5f)), 0, 76 - 15 * place, order: 1);
        skewer.Position += new Vector2(0, skewer.Height / 2);
        return skewer;
    }

    /// <summary>Up flies the next one, and spins.</summary>
    public async Task Add(Character friend)
    {
        if (thrown == looks.Length) return;
        var i = thrown++;
        var plate = new Image(this, looks[i], width: 200, order: 3) { Position = ToLocal(friend.Place), Scale = new(0.4f) };
        Play(Effects.WhooshOut, speed: 0.9f + 0.1f * i);
        plate.ScaleTo(1, 0.5f);
        await plate.JumpTo(skewers[i].Position + new Vector2(0, skewers[i].Height / 2 + 5), 220, 0.5f);
        Scene.PlayNote(Effects.GlassRing, i);
        plates.Add(plate);
    }

    /// <summary>Down they all come, clatter, and nothing is broken: there is a pile of plates.</summary>
    public async Task Tumble()
    {
        Image[] falling = [.. plates];
        plates.Clear();
        foreach (var skewer in skewers) skewer.FadeTo(0, 0.6f);
        await InARow(falling.Index(), 0.15f, async one =>
        {
            one.Item.TurnTo(360, 0.45f);
            await one.Item.JumpTo(new(0, 24 * one.Index), 160, 0.45f);
            Play(Effects.DropPlate, speed: 0.9f + 0.08f * one.Index);
        });
    }

    protected override void Advance(float seconds)
    {
        foreach (var plate in plates) plate.Turn = 9 * MathF.Sin(14 * Scene.Clock.Now + plate.Position.X);
    }
}
