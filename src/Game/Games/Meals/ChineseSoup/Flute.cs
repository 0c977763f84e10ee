namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>At each jump the raccoon's teeth bite into a stalk of bamboo. What is left at last has holes: a flute!</summary>
sealed class Flute : Thing
{
    const float Wide = 300, Long = 330;
    static readonly Spray notesUp = new(Interface.MusicNote) { Width = (60, 90), Life = (0.8f, 1.1f), Speed = (200, 260), Spread = 40, Gravity = 0, Spin = 30 };
    static readonly Spray shavings = Sprays.Crumbs with
    {
        Pictures = [Interface.Crumb.Recoloured(Palette.Crust, Palette.Leaf)], Width = (30, 20), Speed = (250, 500),
    };

    readonly Character raccoon;
    readonly Image stalk, flute;
    readonly Particles curls, tune;
    int notes;

    public Flute(Character raccoon) : base(raccoon, 0, -62, order: 4)
    {
        (this.raccoon, LetsPressesThrough) = (raccoon, true);
        var pipe = new Crop(this, Long / 2, 0, Long, 170) { LetsPressesThrough = true };         // what is in his mouth is gone
        stalk = new(pipe, Pictures.Bamboo, 20, 0, 120) { Turn = -90, IsVisible = false, LetsPressesThrough = true };
        flute = new(this, Pictures.Flute, 90, 0, Wide, order: 1) { Turn = -6, IsVisible = false, LetsPressesThrough = true };
        curls = new(this, shavings, order: 2);
        tune = new(this, notesUp, 200, 30, order: 2);
    }

    /// <summary>Crunch: so much of the stalk has gone in.</summary>
    public void Gnaw(float part)
    {
        Play(Effects.BiteCrunchy, speed: 0.8f + 0.4f * part);
        (stalk.IsVisible, flute.IsVisible) = (part < 1, part == 1);
        stalk.SlideTo(20 - 170 * part, 0.3f);
        curls.Burst(8);
    }

    /// <summary>Each note is higher than the one before.</summary>
    public void Blow()
    {
        flute.IsVisible = true;
        Scene.PlayNote(Effects.Whistle, notes++);
        raccoon.HoldBreath(0.5f);
        raccoon.Hop(30, 0.4f);
        tune.Burst(1);
    }

    /// <summary>Behind his back with it.</summary>
    public void PutAway() => flute.IsVisible = false;
}
