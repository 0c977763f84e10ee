namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>
/// Crabs march along the sand with slices, straws and umbrellas over their heads. The child pulls the sea up the beach, and each wave carries one of these into the
/// glass.
/// </summary>
sealed class Garnishing(FruitJuiceGame game) : Dressing<FruitJuiceGame>(game)
{
    static readonly (Trimming Kind, Picture Look)[] loads =
    [
        (Trimming.Slice, Sweets.PineappleSlice), (Trimming.Straw, Vessels.Straw), (Trimming.Top, Sweets.PaperUmbrellaPink), (Trimming.Slice, Sweets.OrangeSlice),
        (Trimming.Straw, Vessels.StrawTeal), (Trimming.Top, Sweets.PaperUmbrellaTeal), (Trimming.Slice, Sweets.LemonSlice),
        (Trimming.Straw, Vessels.Straw.Recoloured(Palette.Coral, Palette.Plum)), (Trimming.Top, Sweets.PaperUmbrellaOrange), (Trimming.Slice, Sweets.KiwiSlice),
    ];

    bool isWashed;                                   // a wave has it, and no hand

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        foreach (var (i, (kind, look)) in loads.Index())
        {
            var room = kind == Trimming.Straw ? 225 : 175;
            var crab = new Crab(this, i, loads.Length);
            var load = new Trinket(crab, look, 0, 15 + room / 2, room, Game.Finery[kind], () => Game.Show(look, kind));
            Trinkets.Add(load);
            Allow(crab.Pressed().TakesBack(), () => { if (load.IsThere) Take(load); });      // whoever touches it means what it carries
        }
        Stand(pipkin: -480, guest: -120);
        Game.Present(this, 2.35f, x: 410);
        Alongside(Flood());
        await Dress(Game.Glass, static _ => true);
    }

    /// <summary>It may also be taken out of its crab's claws.</summary>
    protected override Invitation<Trinket> Taken(Choice<Trinket> trinkets, Thing treat) => base.Taken(trinkets, treat).TakesBack();

    /// <summary>Where the finger lets go, something is washed off the nearest crab: first whatever the glass doesn't have yet. Each wave is wilder.</summary>
    async Task Flood()
    {
        var sea = new Surf(this, Game.Stripes.Colour);
        await sea.Break(drops: 12);                  // the child sees what a wave is
        for (var wave = 1; ; wave++)
        {
            var pulled = sea.Flung(new(0, 320)).Saying(Voices.DecorateIt).Quietly(wave > 1);
            await (Trinkets.TrueForAll(trinket => IsWorn(trinket.Layer)) ? pulled.TakesBack() : pulled);
            var finger = Game.Loop.Pointer.Place;
            await Until(() => Trinkets.Exists(static trinket => trinket.IsThere));       // a quick child pulls before the crabs carry anything
            isWashed = true;
            Take(Trinkets.Where(static trinket => trinket.IsThere).OrderBy(trinket => IsWorn(trinket.Layer)).ThenBy(trinket => Vector2.Distance(trinket.Place, finger)).First());
            isWashed = false;
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(15 * Math.Min(4, wave), 0.35f);
            if (wave % 2 == 0) Alongside(Scoop());
            await sea.Break(drops: 12 * Math.Min(4, wave));
        }
    }

    /// <summary>Such a beak is a bag. What the wave has left in it looks out once, and is sneezed back into the sea.</summary>
    async Task Scoop()
    {
        var toucan = Game.Guest;
        var crab = new Image(this, Pictures.Crab, -420, -300, 150, order: 5) { LetsPressesThrough = true };
        toucan.OpenMouth(0.6f);
        await crab.JumpTo(ToLocal(toucan.Mouth), 200, 0.5f, turn: 360);
        Play(Effects.Gulp);
        crab.IsVisible = false;
        toucan.HoldBreath(0.6f);
        toucan.Shake(8, 0.6f);
        await After(0.6f);
        Play(Effects.Sneeze);
        toucan.OpenMouth(0.7f);
        (crab.IsVisible, crab.Turn) = (true, 0);
        await crab.JumpTo(new(-700, -620), 330, 0.7f, turn: -540).AndGone();
        toucan.Cheer();
    }

    /// <summary>On the crest of a wave.</summary>
    protected override async Task Jump(Trinket trinket, Vector2 place)
    {
        if (!isWashed)
        {
            await base.Jump(trinket, place);
            return;
        }
        const float seconds = 0.5f;
        var from = ToLocal(trinket.Place) - new Vector2(60, 60);
        var crest = new Image(this, Pictures.Crest.Recoloured(Palette.Sky, Game.Stripes.Colour), from.X, from.Y, 420, order: 5) { Scale = new(0.4f), LetsPressesThrough = true };
        crest.ScaleTo(1, 0.2f);
        Alongside(crest.FadeTo(0, 0.15f, delay: seconds).AndGone());
        crest.MoveTo(120, -60, seconds, ease: Ease.In);
        await trinket.JumpTo(place, 150, seconds);
    }

    /// <summary>Its crab throws it.</summary>
    protected override Task Carry(Trinket trinket, Vector2 place)
    {
        Play(Effects.Boing);
        return trinket.JumpTo(place, 220, 0.45f);
    }
}
