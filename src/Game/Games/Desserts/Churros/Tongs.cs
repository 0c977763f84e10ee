namespace Pipkin.Games.Desserts.Churros;

/// <summary>Tongs that are castanets: they clack as fast as the finger shakes them, and then they snap.</summary>
sealed class Tongs : Item
{
    const int Clacks = 9;
    const float Shaking = 1700;
    readonly Dancer dancer;
    readonly (Thing, Vector2) rest;
    bool isKnown;

    public Tongs(Panel panel, Dancer dancer, float x, float y) : base(panel, Vessels.TongsOpen, x, y, 200, order: 6) =>
        (this.dancer, rest, Lies) = (dancer, (panel, new(x, y)), Lying);

    Vector2 Jaws => new(0, -0.4f * Height);

    /// <summary>The child shakes them over the pan until the nearest of these is caught. They stay in its hand.</summary>
    public async Task<Food> Catch(IEnumerable<Food> churros, Thing pan)
    {
        var clacks = dancer.Clacks(Clacks);
        await this.RubbedOn(pan, Shaking, filling: part =>
        {
            clacks(part);
            Picture = part * Clacks % 1 < 0.5f ? Vessels.Tongs : Vessels.TongsOpen;
        }).Saying(Voices.ShakeIt).Quietly(isKnown);
        isKnown = true;
        var churro = churros.MinBy(churro => Vector2.Distance(churro.Place, ToScene(Jaws)))!;
        Picture = Vessels.Tongs;
        Scene.Speaker.Play(Effects.BiteCrunchy);
        churro.PutOn(this);
        churro.Order = -1;
        Alongside(churro.TurnTo(0, 0.2f));
        Alongside(churro.ScaleTo(1.3f, 0.2f));
        await churro.MoveTo(Jaws - new Vector2(0, 0.3f * churro.Height), 0.2f, ease: Ease.Back);
        return churro;
    }

    /// <summary>Their work is done: they lie open again where they came from.</summary>
    public void LetGo()
    {
        Picture = Vessels.TongsOpen;
        dancer.Clack();
        Home = rest;                                // not above the pan, where the child may have taken them up
        GoHome();
    }
}
