namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>One more burger, between skewers: whoever gets a mouthful throws up a plate, and there it goes round.</summary>
sealed class SpinningPlates : Thing
{
    const float Apart = 102, Gap = 255;              // in the middle there is room for the burger
    static readonly Picture[] looks = [Vessels.PlateYellow, Vessels.PlateTeal, Vessels.PlateCoral, Vessels.PlateGreen, Vessels.PlatePink, Vessels.PlateBlue];
    readonly Image stand;
    readonly Image[] skewers;
    readonly List<Image> plates = [];                // those that spin
    int thrown;

    public SpinningPlates(Game game) : base(game)
    {
        IsVisible = false;
        stand = new(this, Vessels.PlateLongCoral, width: 1180);
        _ = new Shadow(stand, stand);
        skewers = [.. looks.Select((_, i) => Skewer(stand, i))];      // not in the burger: with that they would come down
    }

    static Image Skewer(Image stand, int i)
    {
        var skewer = new Image(stand, Vessels.Skewer, Beside(i, Gap, Apart), 0, 76 - 15 * (i / 2), order: 1);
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

    /// <summary>They come together where the burger was. Up flies a kebab for each of them, and round it goes.</summary>
    public Task Fill(Vector2 from)
    {
        stand.Width = 860;
        ScaleTo(1.4f * Scale);
        return InARow(plates.ToArray().Index(), 0.12f, one => Serve(one.Item, one.Index, from));
    }

    async Task Serve(Image plate, int i, Vector2 from)
    {
        const float shorter = 0.42f;                 // so that they are near, and hide no face
        var shift = new Vector2(Beside(i, 0, 150) - skewers[i].Position.X, -shorter * skewers[i].Height);
        (skewers[i].FillFrom, skewers[i].Fill) = (FillFrom.Top, 1 - shorter);
        skewers[i].MoveTo(skewers[i].Position + shift, 0.4f);
        plate.MoveTo(plate.Position + shift, 0.4f);
        plate.ScaleTo(1.25f, 0.4f);
        var kebab = new Image(plate, Mains.KebabRollFried, width: 185, order: 1) { Position = plate.ToLocal(from), Scale = new(0.3f) };
        kebab.ScaleTo(1, 0.45f);
        await kebab.JumpTo(new(0, 32), 240, 0.45f, turn: 360);
        Scene.PlayNote(Effects.GlassRing, i);
    }

    /// <summary>Now left, now right, and each farther out.</summary>
    static float Beside(int i, float gap, float apart) => (i % 2 == 0 ? -1 : 1) * (gap + apart * (i / 2 + 0.5f));

    protected override void Advance(float seconds)
    {
        foreach (var plate in plates) plate.Turn = 9 * MathF.Sin(14 * Scene.Clock.Now + plate.Position.X);
    }
}
