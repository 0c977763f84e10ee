namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>
/// Three potatoes ride on a Ferris wheel with everybody else, and are dipped into a paddling pool at each round, until they are clean. At a touch they get out.
/// </summary>
sealed class Washing(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    protected override async Task Steps()
    {
        var wheel = new FerrisWheel(this, 60, -290);
        var plate = new PotatoPlate(this, Vessels.PlateDots, -708, PotatoFriesGame.Muddy, PotatoFriesGame.Potato);
        var bowl = new Vessel(this, PotatoFriesGame.Bowl, 700, -270, 460);
        ComeLater(plate, bowl);
        Stand(pipkin: -520, guest: 740);         // not behind the rope on which the plate comes
        Alongside(GetOn());
        await plate.Enter();
        await wheel.FilledUp();
        await Each(plate.Potatoes, left => OneOf(left).DroppedOn(wheel).Saying(Voices.PutItIn).Quietly(left.Count < 3), wheel.Takes);
        plate.Leave();
        // From nearer, so that everybody sees them dive.
        wheel.ScaleTo(1.2f, 0.5f, ease: Ease.InOut);
        wheel.MoveTo(-110, -385, 0.5f, ease: Ease.InOut);
        await wheel.Turned();
        await bowl.Enter();
        for (var clean = plate.Potatoes.ToList(); clean.Count > 0;)
        {
            var potato = await Any(OneOf(clean).Played(), OneOf(clean).MeantBy(wheel), OneOf(clean).DroppedOn(bowl).TakesBack()).Saying(Voices.PutItIn);
            clean.Remove(potato);
            Alongside(Adorn(potato.Place, clean.Count));
            await bowl.Catches(potato);
            potato.MoveTo(potato.Position + new Vector2(85 * (clean.Count - 1), 0));       // beside the others
            Cheer(bowl);
        }
        await Next();

        async Task GetOn()
        {
            await wheel.Seats(Game.Pipkin, 4);
            await Game.Guest.Enter();
            if (IsShown) await wheel.Seats(Game.Guest, 2);
        }
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.ComeBack(Game, -560);
        Game.Guest.ComeBack(Game, 470);
    }

    /// <summary>The raccoon makes himself pretty for the fair: a large soap bubble on each ear, and one on his nose. Ping!</summary>
    async Task Adorn(Vector2 from, int left)
    {
        var place = new[] { new Vector2(0, -35), new(118, 150), new(-118, 150) }[left];
        var bubble = Passing(new Image(Game.Guest, Pictures.FairBubble, width: 125, order: 6) { Scale = new(0.2f) });
        bubble.Position = Game.Guest.ToLocal(from);
        Play(Effects.Bubble);
        bubble.ScaleTo(1, 0.8f);
        await bubble.JumpTo(place, 120, 0.8f);
        Allow(bubble.Pressed().TakesBack(), Burst);
        if (left > 0) return;
        await After(0.5f);
        Burst();

        void Burst()
        {
            if (!bubble.IsVisible) return;
            bubble.IsVisible = false;
            Play(Effects.Chime);
            Game.Celebration.Burst(bubble.Place, 8);
            Game.Guest.Squash(0.08f);
        }
    }
}
