namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>The cream freezes behind the glass, has three flavours when it comes out, and three scoops become a tower.</summary>
sealed class Freezing(IceCreamGame game, Stirring stirring) : Panel<IceCreamGame>(game)
{
    static readonly Spray snowfall = new(Appliances.IceFlower)
    {
        Width = (36, 64), Life = (1.8f, 2.6f), Speed = (350, 600), Direction = -90, Spread = 30, Gravity = 60, Spin = 90, Area = new(980, 20), Rate = 40,
    };

    protected override async Task Steps()
    {
        var (tower, mixed) = (Game.Tower, stirring.Bowl);
        var bowl = new Vessel(this, Ware.BowlTeal, -480, -280, 460);
        var stiff = bowl.Fill(Palette.Cream);
        Content[] peaks = [.. Enumerable.Range(0, 5).Select(_ => bowl.Heap(Pictures.SnowyHill, 0.42f))];
        var (slush, ice) = (bowl.Fill(Vessels.BowlFillBatter), bowl.Fill(Pictures.ThreeIces));
        var flurry = new Particles(this, snowfall, y: 560, order: Layers.Controls - 2);
        var freezer = new Freezer(this, 300, -130) { Colour = Palette.Coral, Meanwhile = Stiffen };
        var scooper = new Scooper(this, -150, -200);
        ComeLater(bowl, freezer, scooper);
        mixed.PutOn(this, 300, -235);
        Stand(pipkin: -660, guest: 760);
        await bowl.Enter();
        await mixed.DroppedOn(bowl).Saying(Voices.PourItIn);
        stirring.Snow.FadeTo(0, 0.3f);
        await mixed.TipOnto(stiff, Pictures.SnowyHill);
        foreach (var peak in peaks) Alongside(peak.Rise(0.7f));
        mixed.ScaleTo(0, 0.25f, delay: 0.7f, ease: Ease.In);      // it would fly over somebody's face
        await freezer.Enter();
        await freezer.Bakes(bowl, ByHand.Opened | ByHand.Shut | ByHand.OpenedAgain);
        freezer.Leave();
        foreach (var soft in (Content[])[stiff, .. peaks, slush]) soft.Opacity = 0;
        Stand(pipkin: -230, guest: 560);
        tower.PutOn(this, 170, -15);
        await Enter(tower, scooper);
        foreach (var (i, flavour) in tower.Flavours.ToArray().Index())
        {
            Alongside(ice.Rise(1, to: 0.92f - 0.08f * i));
            await scooper.RollUp(bowl, (i - 1) * 0.3f * bowl.Surface, flavour);
            await scooper.DroppedOn(tower).Saying(Voices.IceCream);
            await scooper.GiveTo(tower);
        }
        Leave(scooper, bowl);
        await Next();

        // It is so cold that it snows on everybody.
        async Task Stiffen()
        {
            Alongside(flurry.Flow(Machine.Seconds));
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Shake(7, Machine.Seconds);
            foreach (var look in new[] { slush, ice })
            {
                look.Stand(0.01f);
                await look.FadeTo(1, Machine.Seconds / 2);
            }
        }
    }
}
