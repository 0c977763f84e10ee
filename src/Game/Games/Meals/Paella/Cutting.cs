/*
 * Runs the sausage cutting from laying the table to the next panel. Steps lays guitar and
 * sausages, then waits until each sausage has been through Strum once. The counter both share
 * makes every chord wilder than the one before, and at the last it sets off PlayOn.
 */
namespace Pipkin.Games.Meals.Paella;

/// <summary>
/// A guitar as long as the table. Five sausages lie across its strings, and whoever strums cuts them. At each chord somebody knocks, and after the last it plays on by itself.
/// </summary>
sealed class Cutting(PaellaGame game) : Panel<PaellaGame>(game)
{
    const float First = -640, Apart = 245;
    static readonly Picture sausage = Mains.HotdogSausage.Recoloured(Palette.Coral, Palette.Red),
        slices = new Collage("slices of sausage", new(330, 600), [.. Enumerable.Range(0, 5).Select(static i => (Mains.SalamiSlice, 8f * (i % 2), 164f - 82 * i, 180f))]);
    /// <summary>
    /// Playback speeds from left to right; Steps makes one sausage for each, so another entry is
    /// another sausage.
    /// </summary>
    static readonly float[] chord = [0.75f, 0.94f, 1.12f, 1.26f, 1.5f];

    protected override async Task Steps()
    {
        var guitar = new Item(this, Pictures.GreatGuitar, 30, -292, 1900) { IsLoose = false, HasShadow = false };
        Food[] sausages = [.. chord.Select((_, i) => new Food(this, sausage, First + Apart * i, -275, 350, order: 2) { Turn = 78, IsLoose = false, HasShadow = false })];
        ComeLater([guitar, .. sausages]);
        var strummed = 0;
        // With an edge of 60 they stand at 280 and 720 on either side, in full size; zero seconds
        // puts them there without a squash.
        Game.Crowd.MakeRoom(edge: 60, seconds: 0);
        await guitar.SlideIn();
        await InARow(sausages, 0.08f, static sausage => sausage.DropIn());
        await Each(sausages, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(guitar)).Saying(Voices.CutIt).ShownAtOnce(), Strum);
        await Next();

        // Up it goes in slices, and higher each time.
        async Task Strum(Food cut)
        {
            const float seconds = 0.22f;
            // Pitch goes by the sausage's place in the row, not by when it is cut.
            var note = Array.IndexOf(sausages, cut);
            Play(Effects.Twang, speed: chord[note]);
            // Counted up before use: 155 for the first cut, 335 for the fifth.
            var high = 110 + 45 * ++strummed;
            guitar.Shake(3 + 2 * strummed, 0.3f);
            foreach (var other in sausages) if (other != cut) other.Hop(10 * strummed, 0.3f);
            Game.Celebration.Burst(cut.Place, 8);
            Game.Crowd.Call();
            (cut.Picture, cut.Turn) = (slices, 0);
            // One full turn lasts as long as the way up and down together, 0.44 seconds.
            cut.TurnTo(360, 2 * seconds);
            await cut.MoveTo(cut.Position + new Vector2(0, high), seconds, ease: Ease.Out);
            await cut.MoveTo(cut.Rest - new Vector2(0, high), seconds, ease: Ease.In);
            cut.Turn = 0;
            Play(Effects.Chop);
            // Not awaited, so the last sausage still gets its squash while the guitar plays.
            if (strummed == sausages.Length) Alongside(PlayOn());
            await cut.SquashDown(0.25f, 0.4f);
        }

        // Nobody touches it.
        async Task PlayOn()
        {
            guitar.Hop(70, 0.5f);
            await InARow(sausages.Index(), 0.09f, async one =>
            {
                Play(Effects.Twang, speed: 1.5f * chord[one.Index]);
                await one.Item.Hop(110, 0.5f);
            });
        }
    }
}
