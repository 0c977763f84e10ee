namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>A finger runs over the moulds, and the spoon after it: five spoonfuls, one for each.</summary>
sealed class Pouring(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    static readonly Picture admired = new Collage("lid with a cat", Pictures.Lid.Size, (Pictures.Lid, 0, 0, Pictures.Lid.Size.X), (Characters.CatHappy, 0, 14, 118));
    const float Hinge = -3, Lid = 170, Open = 0.45f, Shown = 0.8f;    // a lid leans far back until its hollow is full
    readonly List<Image> lids = [];

    /// <summary>She may still hang there.</summary>
    protected internal override void TidyUp()
    {
        foreach (var lid in lids) lid.Remove();
        var cat = Game.Guest;
        (cat.IsOnItsFeet, cat.Turn) = (true, 0);
        cat.PutOn(Game, 60, cat.HeightAt(Game.View, cat.Scale.Y));
    }

    protected override async Task Steps()
    {
        var (tray, chocolate) = (Game.Tray, Game.Chocolate);
        var bowl = new Vessel(this, BonbonsGame.Jewels, 690, -230, 460) { IsVisible = false, IsLoose = false };      // the spoon is in it
        bowl.Fill(chocolate.Colour).Stand();
        var spoon = new Image(bowl.Inside, chocolate.Of(Vessels.TableSpoonChocolate), 50, 150, 130, order: 5);
        Stand(pipkin: -350);
        Game.Guest.MoveTo(60, Game.Guest.HeightAt(View, View.Friend), scale: View.Friend);
        tray.PutOn(this, -190, -270);
        tray.Scale = new(1.2f);
        lids.AddRange(Game.Moulds.Select(static mould => new Image(mould, Pictures.Lid, 0, Hinge + Open * Lid / 2, Lid, order: -1)
            { Scale = new(1, Open), LetsPressesThrough = true }));
        await Enter(tray, bowl);
        Alongside(SeeHerself());
        await spoon.RunsOver(Game.Moulds, bowl, tray, chocolate.Colour, mould =>
        {
            mould.Reflect(Game.Guest);
            Alongside(Snap(lids[Array.IndexOf(Game.Moulds, mould)]));
            return mould.FillUp(chocolate);
        });
        Cheer(tray);
        bowl.Leave();
        tray.SlideTo(x: 0);
        await Next();
    }

    /// <summary>Each hollow is a powder box: its lid shuts, and when it opens again somebody is in the mirror.</summary>
    async Task Snap(Image lid)
    {
        await lid.ScaleTo(new Vector2(1.1f, 0.1f), 0.15f, ease: Ease.In);
        Play(Effects.Switch);
        lid.Picture = admired;
        lid.MoveTo(0, Hinge + Shown * Lid / 2, 0.35f, ease: Ease.Back);
        await lid.ScaleTo(Shown, 0.35f, ease: Ease.Back);
    }

    /// <summary>A full spoon shows everybody upside down. She leans over further and further, and at last hangs head first from above: now it fits.</summary>
    async Task SeeHerself()
    {
        const float x = 60, above = 425, quick = 0.25f;
        var (cat, room) = (Game.Guest, new Hideout(Game) { LetsPressesThrough = true });
        for (var moulds = 1; moulds <= 3; moulds++)
        {
            await Filled(moulds);
            await cat.TurnTo(-11 * moulds, quick, ease: Ease.Back);
        }
        await Filled(4);
        await room.Swallow(cat, quick);
        Play(Effects.WhooshOut);
        (cat.IsOnItsFeet, cat.Turn, cat.Position) = (false, 180, room.ToLocal(new(x, 2 * above)));
        await cat.MoveTo(room.ToLocal(new(x, above)), quick, ease: Ease.Back);
        Play(Effects.Sparkle);
        cat.Cheer();
        await Filled(5);
        await cat.MoveTo(room.ToLocal(new(x, 2 * above)), quick, ease: Ease.In);
        (cat.IsOnItsFeet, cat.Turn, cat.Position) = (true, 0, new(x, room.Height(sunk: above)));
        await cat.MoveTo(x, room.Height(sunk: 0), quick, ease: Ease.Back);
        cat.PutOn(Game);

        Task Filled(int moulds) => Until(() => Game.Moulds.Count(static mould => mould.Filling is not null) >= moulds);
    }
}
