namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>At a fair one hits with a hammer: each potato sends the star higher up its pole, and the third one rings the bell.</summary>
sealed class Striking : Cutting
{
    const float Foot = -190, Bell = 150;
    readonly Image pole, star;
    int hits;

    public Striking(PotatoFriesGame game) : base(game, PotatoFriesGame.Raw, PotatoFriesGame.Bowl)
    {
        pole = new(this, Pictures.Striker, 790, 170, 156, order: Layers.Friends) { LetsPressesThrough = true };
        star = new(pole, Interface.StarYellow, 0, Foot, 74) { LetsPressesThrough = true };
        Hammer = new(this, Pictures.Mallet, 325, -300, 125) { Lies = Item.Lying, IsVisible = false };
        Echo = () => Task.WhenAll(game.Streamers.Clap(), Rise());
    }

    protected override ChipCutter Cutter(float x, float y) =>
        new(this, x, y, PotatoFriesGame.Uncooked(Pictures.CrinkleFriesFalling), Palette.Sky);

    async Task Rise()
    {
        const int enough = 3;
        var part = (float)++hits / enough;
        Play(Effects.Whistle, speed: 0.8f + 0.3f * part);
        await star.MoveTo(0, float.Lerp(Foot, Bell, part), 0.3f);
        if (hits == enough)
        {
            Play(Effects.GlassRing);
            Play(Effects.Gong, speed: 1.5f);
            pole.Wobble(4);
            Game.Celebration.Burst(star.Place, 40);
        }
        star.TurnTo(star.Turn + 360, 0.6f);
        await star.MoveTo(0, Foot, 0.6f, ease: Ease.In);
        Play(Effects.DropSoft);
    }
}
