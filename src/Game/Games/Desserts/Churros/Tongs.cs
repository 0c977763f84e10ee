namespace Pipkin.Games.Desserts.Churros;

/// <summary>Tongs that are castanets: they clack as fast as the finger shakes them, wherever it goes, and snap at what they touch.</summary>
sealed class Tongs : Item
{
    const float Touch = 60, Clack = 190;             // units of the scene
    readonly Dancer dancer;
    readonly (Thing, Vector2) rest;
    Food? caught;
    Vector2 last;
    float way;
    bool isKnown;

    public Tongs(Panel panel, Dancer dancer, float x, float y) : base(panel, Vessels.TongsOpen, x, y, 200, order: 6) =>
        (this.dancer, rest, Lies) = (dancer, (panel, new(x, y)), Lying);

    Vector2 Jaws => new(0, -0.4f * Height);

    /// <summary>At the first touch the nearest of these is caught, or the one that is tapped. They stay in the child's hand.</summary>
    public async Task<Food> Catch(IEnumerable<Food> churros, Thing pan)
    {
        var touched = await RubbedOn(pan, Touch).OrPressed(OneOf([pan, .. churros])).Saying(Voices.TakeItOut).Quietly(isKnown);
        isKnown = true;
        var place = touched == this ? ToScene(Jaws) : Scene.Loop.Pointer.Place;
        var churro = caught = churros.MinBy(churro => Vector2.Distance(churro.Place, place))!;
        if (touched != this) await this.Reach(churro.Place, Jaws, turn: 0, seconds: 0.25f);
        Picture = Vessels.Tongs;
        Play(Effects.BiteCrunchy);
        churro.PutOn(this);
        churro.Order = -1;
        churro.TurnTo(0, 0.2f);
        churro.ScaleTo(1.3f, 0.2f);
        await churro.MoveTo(Jaws - new Vector2(0, 0.3f * churro.Height), 0.2f, ease: Ease.Back);
        return churro;
    }

    /// <summary>Their work is done: they lie open again where they came from.</summary>
    public void LetGo()
    {
        (Picture, caught) = (Vessels.TongsOpen, null);
        dancer.Clack();
        Home = rest;                                // not above the pan, where the child may have taken them up
        GoHome();
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (caught is not null) return;
        if (Scene.Loop.Pointer.Held != this) { (last, Picture) = (Place, Vessels.TongsOpen); return; }
        way += Vector2.Distance(last, Place);
        last = Place;
        Picture = way < Clack / 2 ? Vessels.TongsOpen : Vessels.Tongs;
        if (way < Clack) return;
        way = 0;
        dancer.Clack();
    }

    // They are thin, and open: what is between their arms is theirs too.
    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), Extent + new Vector2(margin));
}
