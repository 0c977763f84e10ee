using SkiaSharp;
namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>The egg is painted part by part, gets a pattern, a face and a sticker.</summary>
sealed class Painting : Panel<EasterEggGame>
{
    const int Page = 8;
    static readonly Vector2 inGlass = new(-15, -70);
    static readonly Picture[] faces = [Pictures.Face1, Pictures.Face2, Pictures.Face3, Pictures.Face4];
    static readonly Palette[] colours =
    [
        Palette.Red, Palette.Orange, Palette.Butter, Palette.Leaf, Palette.Teal, Palette.Sky, Palette.Plum, Palette.Pink,
        Palette.Coral, Palette.Honey, Palette.Lettuce, Palette.Cream, Palette.Chocolate, Palette.Berry, Palette.White, Palette.Steel,
    ];
    readonly Egg egg;
    readonly Vessel glass;
    readonly Item brush;
    readonly Image handle;
    readonly Tray colourTray, moreColours, designs;
    readonly Image arrow;
    readonly Tabs tabs;
    Palette wet = Palette.Red;
    bool isLed;                                      // the brush, by a finger on the egg

    public Painting(EasterEggGame game) : base(game)
    {
        egg = Game.Egg;
        glass = new(this, Ware.Glass, 640, -330, 190) { IsLoose = false };
        glass.Fill(Palette.Sky).StandAt(0.6f);
        brush = new(glass.Inside, Pictures.Paint, inGlass.X, inGlass.Y, 60, order: 5) { Turn = -8, Fill = 0, WorksAtFinger = true };      // the drop at its tip
        handle = new(brush, Pictures.Brush, 0, 192, 92);
        var dabs = colours.Select(colour => (Picture)Pictures.Paint.Recoloured(Palette.Red, colour)).ToArray();
        (colourTray, moreColours) = (new(this, dabs[..Page], EggBox.Box(Page)), new(this, dabs[Page..], EggBox.Box(Page)));
        designs = new(this, [Pictures.Dot, Pictures.Heart, Pictures.Star, Pictures.Flower], EggBox.Box(4));
        arrow = new(this, Interface.ScrollRight, -325, -110, 90, Layers.Controls);
        var stickers = new Garnish(egg.Shell, 92, (-66, -88), (66, -88), (-44, 190), (-148, 60), (148, 60)) { Lands = egg.Notice, Lowest = -92 };      // below that is the cup
        tabs = new(this, EggBox.Eggs);
        Picture[] awake = [.. faces.Select(static face => new Collage(face.Name, face, Pictures.Pupils))];
        tabs.Add(awake[0], awake, choice => egg.Wear(faces[choice.Index]));
        tabs.Add(Interface.Heart, [Interface.Heart, Interface.StarYellow, Sweets.SugarFlowerPink, Sweets.SugarFlowerBlue, Vegetables.Carrot, Art.Garden.Butterfly], stickers.Lay);
        ComeLater(glass, arrow);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -600);
        Alongside(Game.Hide(420));
        await Fetch(0, -312, scale: 0.85f);
        await glass.Enter();
        await colourTray.Open();
        await Paint(egg.Parts, "selectedColor");
        await colourTray.Close();
        Game.App.ShowInterstitial();
        await Design();
        await colourTray.Open();
        await arrow.PopUp();
        using (Allow(arrow.Pressed().TakesBack(), TurnPage))
            await Paint(egg.Pattern, "selectedColor2");
        arrow.ScaleTo(0, 0.2f);
        moreColours.Close();
        await colourTray.Close();
        Game.App.ShowInterstitial();
        glass.Leave();
        await tabs.Decorate(kinds: 2);
        await Next(withCamera: true);
    }

    /// <summary>A colour, and then the brush goes wherever the child likes.</summary>
    async Task Paint(Image[] parts, string key)
    {
        var any = OneOf(colourTray.Choices.Concat(moreColours.Choices));
        Dip(await any.Pressed().Saying(Voices.ChooseOne));
        using (Allow(any.Pressed().TakesBack(), Dip))
        {
            await Painted(distance: 1000, seconds: 1.2f).Saying(Voices.PaintIt);
            using (Allow(Painted(float.PositiveInfinity, float.PositiveInfinity).TakesBack(), static () => { }))
                await Next();
        }

        // With the brush, or with a finger on the egg: then the brush comes there.
        Invitation<Thing> Painted(float distance, float seconds) => Any(
            brush.RubbedOn(egg, distance, filling: done => egg.Brush(parts, brush.Place, wet.Base, done)),
            egg.HeldFor(seconds, round: new(90, 110), doing: Lead, filling: done =>
            {
                brush.MoveToPlace(Game.Loop.Pointer.Place, 0.08f);
                egg.Brush(parts, Game.Loop.Pointer.Place, wet.Base, done);
            }).Quietly());

        void Dip(TrayChoice choice)
        {
            var colour = choice.Index + (choice.Parent == moreColours ? Page : 0);
            Game.Stored.Set(key, colour);
            wet = colours[colour];
            handle.Picture = Pictures.Brush.Recoloured(Palette.Red, wet);
            brush.Squash();
            Play(Effects.ButterPlop);
        }
    }

    /// <summary>It leaves its glass by itself, and soon after it isn't needed any more it is back there.</summary>
    void Lead(bool isPainting)
    {
        isLed = isPainting;
        if (isLed) brush.IsOnTop = brush.LetsPressesThrough = true;
        else Alongside(PutBack());
    }

    async Task PutBack()
    {
        await After(0.3f);
        if (isLed) return;
        brush.MoveTo(inGlass, 0.3f);
        await After(0.3f);
        if (!isLed) brush.IsOnTop = brush.LetsPressesThrough = false;
    }

    async Task Design()
    {
        await using (await designs.TryOn(Show, Voices.DecorateIt)) await Next();

        Task Show(TrayChoice choice)
        {
            foreach (var shape in egg.Pattern)
            {
                (shape.Picture, shape.IsVisible, shape.Scale) = (choice.Picture, true, Vector2.Zero);
                shape.ScaleTo(1, 0.4f, ease: Ease.Back);
            }
            Game.Celebration.Burst(egg.Place, 10);
            return Task.CompletedTask;
        }
    }

    void TurnPage()
    {
        var isSecond = arrow.Picture == Interface.ScrollLeft;
        arrow.Picture = isSecond ? Interface.ScrollRight : Interface.ScrollLeft;
        (isSecond ? moreColours : colourTray).Close();
        (isSecond ? colourTray : moreColours).Open();
    }
}
