namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>In a dressing table full of ice the chocolate sets.</summary>
sealed class Freezing(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    static readonly Masonry vanity = new(Pictures.Vanity, Appliances.FreezerFrost, Pictures.VanityDoorClosed, Pictures.VanityDoorOpen);
    readonly Jewels jewels = new(game.Guest);

    protected internal override void TidyUp() => jewels.TidyUp();

    protected override async Task Steps()
    {
        var perfume = new Item(this, Pictures.Perfume, 800, -165, 230);
        var cold = new Particles(perfume, Sprays.Steam, -60, 90);
        var freezer = new Freezer(this, 360, -130, vanity)
        {
            Pushed = () => jewels.Add(Game.Loop.Pointer.Place),
            Starts = _ => perfume.HeldFor(0.5f, doing: Puff).ShownAtOnce(),
        };
        freezer.Meanwhile = LookIn;
        ComeLater(freezer, perfume);
        Game.Tray.PutOn(this, -430, -280);
        Game.Tray.Scale = new(0.7f);                 // nearly as wide as the freezer's opening
        Stand(pipkin: -560, guest: -170);
        await Enter(freezer, perfume);
        Alongside(Adorn());
        await freezer.Bakes(Game.Tray, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, [.. Game.Moulds.Select(static mould => mould.Filling!)]);
        await Next();

        // A cold scent: as long as its bulb is pressed.
        void Puff(bool isHeld)
        {
            cold.Flows = isHeld;
            perfume.ScaleTo(isHeld ? new Vector2(1.1f, 0.9f) : Vector2.One, 0.2f);
            if (isHeld) Play(Effects.Spray);
        }

        // So near that one sees them freeze.
        async Task LookIn()
        {
            Look(View.Closer);
            Stand(pipkin: -705, guest: -320);
            perfume.Leave();
            freezer.ScaleTo(1.42f, 0.5f);
            await freezer.MoveTo(425, -35, 0.5f);
        }

        async Task Adorn()
        {
            await Until(() => freezer.Door.IsOpen);
            await Until(() => !freezer.Door.IsOpen);
            foreach (var mould in Game.Moulds) mould.Set();
            jewels.Add(freezer.Place);
            await Until(() => freezer.IsOn);
            jewels.Add(perfume.Place);
            await Until(() => freezer.Door.IsOpen);
            await jewels.Melt();
        }
    }
}
