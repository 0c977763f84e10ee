namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>A giant of snow holds the cream in his mouth until it is frozen. Three scoops become a tower.</summary>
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
        var flavours = new Particles(this, snowfall with { Pictures = [Sweets.Strawberry, Pantry.ChocolatePiece], Area = new(220, 20), Rate = 14 }, 300, 560, Layers.Controls - 2);
        var freezer = new Freezer(this, 300, -130, Masonry.Icy(Pictures.SnowGiant)) { Meanwhile = Stiffen };
        var scoop = new Spoon(this, Vessels.IceCreamScoop, Vessels.IceCreamScoopVanilla, -150, -200, 225) { From = bowl, Sound = Effects.Lever, Above = 30 };
        ComeLater(bowl, freezer, scoop);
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
        await Enter(tower, scoop);
        foreach (var flavour in tower.Flavours.ToArray())
        {
            scoop.Full = Vessels.IceCreamScoopVanilla.Recoloured(Palette.Cream, flavour);
            await scoop.EmptiedOn([tower], _ => tower.Takes(scoop.Place), Voices.IceCream);
        }
        Leave(scoop, bowl);
        await Next();

        // It is so cold that it snows on everybody, and on the giant what makes three flavours of one.
        async Task Stiffen()
        {
            Alongside(flurry.Flow(Machine.Seconds));
            Alongside(flavours.Flow(Machine.Seconds / 2));
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Shake(7, Machine.Seconds);
            foreach (var look in new[] { slush, ice })
            {
                look.Stand(0.01f);
                await look.FadeTo(1, Machine.Seconds / 2);
            }
        }
    }
}
