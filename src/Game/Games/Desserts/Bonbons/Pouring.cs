namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Who needs a spoon? The cat dips her paw into the chocolate and slaps it into the moulds, wherever the child wants it. They are made after her.</summary>
sealed class Pouring(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var (tray, chocolate, cat) = (Game.Tray, Game.Chocolate, Game.Guest);
        var bowl = new Vessel(this, BonbonsGame.Jewels, 470, 95, 360, order: 0) { IsVisible = false, IsLoose = false };
        bowl.Fill(chocolate.Colour).Stand();
        const float near = 0.9f;                     // there is so much to be seen in the chocolate
        var paw = cat.Right;
        var dip = new Vector2(460, 185);
        Stand(pipkin: -300);
        foreach (var (friend, x) in new[] { (Game.Pipkin, -330), (cat, 110) }) friend.MoveTo(x, friend.HeightAt(View, near), scale: near);
        tray.PutOn(this, 0, -225);
        (tray.Scale, tray.IsLoose) = (new(1.62f), false);              // it lies under the finger
        await Enter(tray, bowl);
        paw.Strength = 2;                            // an arm, and no straw
        paw.Paw.Scale = new(1.5f);
        await paw.Poke(dip, 0.2f);
        Passing(new Image(paw.Paw, chocolate.Of(Pictures.ChocolateSmear), 0, -16, 84, order: 1) { LetsPressesThrough = true });
        Play(Effects.ButterPlop);
        await Each(Game.Moulds, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(tray, bowl)).Saying(Voices.FillIt), Slap, inTurn: true);
        Alongside(paw.DrawBack());
        Cheer(tray);
        bowl.Leave();
        await Next();

        async Task Slap(Mould mould)
        {
            await paw.Poke(mould.Place, 0.13f);
            Play(Effects.ButterPlop);
            tray.Squash(0.05f, 0.3f);
            Game.Pipkin.Hop(30, 0.25f);
            mould.Reflect(cat);
            Alongside(mould.FillUp(chocolate));
            bowl.GiveSpoonful();
            Game.Celebration.Burst(mould.Place, 6);
            await paw.Poke(dip, 0.16f);
        }
    }
}
