namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>
/// One bonbon grows as large as the mirror, and the child makes her up. The cat who sat for it wears the same, kisses Pipkin with it, and can't bear powder. All in the box
/// will look like that.
/// </summary>
sealed class Topping : Panel<BonbonsGame>
{
    const float Beside = -575;                       // is Pipkin, in the way of it all
    static readonly Palette[] sauces = [Palette.Berry, Palette.Plum, Palette.Coral, Palette.Honey, Palette.Pink];
    static readonly Drawing[] creams = [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate];
    static readonly Palette[] powders = [Palette.White, Palette.Pink, Palette.Chocolate];
    static readonly (float X, float Y, float Turn)[] kissed =
        [(-88, -42, 20), (86, -26, -16), (4, 62, 6), (-76, 48, -24), (92, 60, 28), (0, -118, -8), (-130, 4, 40), (130, -90, 12)];
    readonly Bonbon face;
    readonly Image lips, jewel;                      // the cat's own
    readonly Particles dust;
    readonly Reflection reflection;
    int kisses, sneezes;

    public Topping(BonbonsGame game) : base(game)
    {
        face = game.Model = new(this, 0, -128, order: 1, wide: 950);
        lips = Passing(new Image(game.Guest, Pictures.Lips, 0, -74, 118, order: 3) { IsVisible = false, LetsPressesThrough = true });
        jewel = Passing(new Image(game.Guest, Sweets.Cherry, 0, 150, 120, order: 4) { IsVisible = false, LetsPressesThrough = true });
        reflection = game.Reflection = new(game, game.Guest, 345, 300) { Opacity = 0, IsVisible = false };
        dust = new(this, Sprays.Cloud(Pantry.FlourPuff) with { Width = (70, 230), Area = new(220, 30) }, 0, 40, order: 9);
    }

    protected override async Task Steps()
    {
        var tabs = new Tabs(this, Boudoir.HandMirrors) { Goal = face };
        Picture[] lipsticks = [.. sauces.Select(static colour => Pictures.Lipstick.Recoloured(Palette.Honey, colour))];
        Picture[] puffs = [.. powders.Select(static colour => Pictures.PowderPuff.Recoloured(Palette.Pink, colour))];
        tabs.Add(lipsticks[0], lipsticks, Paint, own: Boudoir.Lipsticks);
        tabs.Add(puffs[1], puffs, Powder);
        tabs.Add(Sweets.Cherry, [Sweets.Cherry, Sweets.Raspberry, Sweets.Strawberry, Sweets.Blueberry, Sweets.Blackberry], Crown);
        Stand(pipkin: Beside);
        Game.Guest.MoveTo(0, 302);                   // she looks over the head of her likeness
        reflection.IsVisible = true;
        reflection.FadeTo(0.7f, 0.6f);
        Game.Tray.PutOn(this, 0, -290);
        Game.Tray.Scale = new(0.8f);
        Game.Tray.Leave();
        await face.JumpOutOf(Game.Moulds[3], Game.Chocolate);
        await tabs.Decorate(kinds: 3);
        await Next();
    }

    async Task Paint(TrayChoice lipstick)
    {
        (await lipstick.FlyTo(face, new(0, -180), 250, order: 5)).Remove();
        face.MakeUp[0].Wear(Pictures.Icing.Recoloured(Palette.Honey, sauces[lipstick.Index]));
        face.Squash(0.04f);
        Play(Effects.ButterPlop);
        (lips.Picture, lips.IsVisible) = (Pictures.Lips.Recoloured(Palette.Honey, sauces[lipstick.Index]), true);
        lips.Punch(0.4f);
        reflection.Paint(lips.Picture);
        Alongside(Kiss(lips.Picture));
    }

    /// <summary>How beautiful she is! Somebody has to be kissed for it, and each time more often.</summary>
    async Task Kiss(Picture print)
    {
        await After(0.3f);
        var first = kisses;
        kisses = Math.Min(kissed.Length, 2 * kisses + 1);
        await InARow(kissed[first..kisses], 0.16f, async place =>
        {
            if (!IsVisible) return;                  // the child has led on
            var kiss = Passing(new Image(Game, print, Game.Guest.Mouth.X, Game.Guest.Mouth.Y, 60, Layers.Controls - 2) { LetsPressesThrough = true });
            Play(Effects.Kiss);
            Game.Guest.Punch(0.06f, 0.2f);
            kiss.ScaleTo(1.5f, 0.4f);
            await kiss.JumpTo(Game.Pipkin.ToScene(place.X, place.Y), 90, 0.4f, turn: place.Turn);
            kiss.PutOn(Game.Pipkin);
            kiss.Order = 9;
            Game.Pipkin.Smile();
            Game.Pipkin.Squash(0.08f, 0.3f);
        });
    }

    async Task Powder(TrayChoice puff)
    {
        (await puff.FlyTo(face, new(0, -60), 330, order: 5)).Remove();
        face.MakeUp[1].Wear(Bonbon.Powdered(creams[puff.Index]));
        face.Squash(0.05f);
        Play(Effects.FlourPuff);
        dust.Burst(14, look: Pantry.FlourPuff.Recoloured(Palette.White, powders[puff.Index]));
        reflection.Powder(creams[puff.Index]);
        Alongside(Sneeze());
    }

    /// <summary>A... a... choo! The third time Pipkin is blown out of the picture.</summary>
    async Task Sneeze()
    {
        const float breath = 0.6f;
        Play(Effects.DeepBreath);
        Game.Guest.OpenMouth(breath);
        Game.Guest.Grow(0.1f, breath);
        await After(breath);
        Play(Effects.Sneeze);
        Game.Guest.Squash(0.25f);
        dust.Burst(6);
        Game.Pipkin.Dodge(-170 * ++sneezes, 0.9f + 0.25f * sneezes);
        Game.Pipkin.Wobble(16, 0.9f);
    }

    async Task Crown(TrayChoice fruit)
    {
        fruit.NameAloud();
        (await fruit.FlyTo(face, new(0, 260), 250, order: 5)).Remove();
        face.MakeUp[2].Wear(Bonbon.Crowned(fruit.Picture));
        (jewel.Picture, jewel.Width, jewel.IsVisible) = (fruit.Picture, fruit.Picture.WidthIn(120), true);
        jewel.Hop(60);
        reflection.Crown(fruit.Picture);
        Play(Effects.Sparkle);
        Game.Guest.Cheer();
    }
}
