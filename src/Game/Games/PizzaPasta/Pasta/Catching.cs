namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// The child gives the cat her tuna, and down they come! No knife: what is thrown past her is in pieces before it lands. What nobody catches
/// dresses her, and may be taken from her.
/// </summary>
sealed class Catching : Panel
{
    const int ByHand = 3;
    const float Above = 680, Ground = -330, Seconds = 5, Near = 1.35f;
    static readonly Vector2 eye = new(54, 4);
    static readonly float[] ways = [720, 840, 655, -140, 60];
    readonly Tower Tower;
    readonly Vessel Bowl;
    readonly List<Vegetable> Loose = [];
    readonly List<Task> cuts = [];

    public Catching(PastaGame game) : base(game)
    {
        Tower = game.Tower;
        Bowl = new(this, Ware.BowlTeal, -40, -235, 540);
        ComeLater(Bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 430);
        await Tower.StandIn(this);
        await Tower.Collapse();
        Alongside(Bowl.Enter());
        Alongside(Rain());
        for (var caught = 0; caught < ByHand; caught++)
        {
            await Until(() => Loose.Count > 0);
            var beacon = new Beacon(Lowest());
            var (hat, others) = (Any(OneOf(Hat).DroppedOn(Bowl), OneOf(Hat).Pressed()), Any(Bowl.PressedFor(Lowest), Game.Guest.PressedFor(Lowest)));
            var vegetable = await Any(OneOf(Loose).DroppedOn(Bowl), hat.TakesBack(), others.TakesBack())
                .Saying(Voices.PutItIn).Quietly(caught > 0).ShownAtOnce();
            if (Tower.Worn.Contains(vegetable))
            {
                Alongside(FetchBack(vegetable));
                vegetable = Lowest();
            }
            beacon.Remove();
            Loose.Remove(vegetable);
            cuts.Add(Cut(vegetable, caught));
        }
        await FollowThem();
        await Task.WhenAll(cuts);
        Cheer(Bowl);
        Alongside(Tower.Finish());
        await Next();
    }

    /// <summary>Only what sits on her head: what she hasn't got yet can't be taken from her.</summary>
    IEnumerable<Vegetable> Hat => Tower.Worn.Where(worn => worn.Parent == Game.Guest && !worn.IsJumping);
    Vegetable Lowest() => Loose[0];

    /// <summary>Whoever takes her hat must know that cats have long arms. She gives something else for it.</summary>
    async Task FetchBack(Vegetable worn)
    {
        worn.PutOn(Bowl.Inside);
        worn.Order = 20;
        await worn.JumpTo(new(60, 110), 120, 0.35f);
        var arm = Game.Guest.ArmTowards(worn.Place);
        await arm.Poke(worn.Place);
        Alongside(arm.DrawBack());
        await worn.Dress();
    }

    async Task Rain()
    {
        for (var i = 0; i < ByHand; i++)
        {
            Alongside(Fall(Tower.Caught[i], ways[i]));
            await After(1);
        }
    }

    /// <summary>Once she has begun, nothing is safe from her.</summary>
    async Task FollowThem()
    {
        for (var i = ByHand; i < Tower.Caught.Count; i++)
        {
            var vegetable = Tower.Caught[i];
            vegetable.PutOn(this, ways[i], Above);
            vegetable.Scale = Vector2.One;
            Game.Play(Effects.WhooshIn);
            cuts.Add(Cut(vegetable, i));
            await After(0.4f);
        }
    }

    async Task Fall(Vegetable vegetable, float x)
    {
        vegetable.PutOn(this, x, Above);
        (vegetable.Order, vegetable.Scale) = (5, new(Near));
        Loose.Add(vegetable);
        Game.Play(Effects.WhooshIn);
        Alongside(vegetable.TurnTo(-300, Seconds, ease: Ease.Linear));
        await vegetable.MoveTo(x, Ground, Seconds, ease: Ease.Linear);
        if (vegetable.Home is null && Loose.Contains(vegetable)) await vegetable.Dress();
        for (; Loose.Contains(vegetable); await After(0.3f))
        {
            if (vegetable.Home is null) await vegetable.Wobble(14);
        }
    }

    /// <summary>It goes up once more, and comes down in slices.</summary>
    async Task Cut(Vegetable vegetable, int number)
    {
        var (place, width) = (ToLocal(vegetable.Place), vegetable.Scale.X * vegetable.Width);
        vegetable.IsVisible = false;
        await new Choppable(this, vegetable.Picture, vegetable.Slice, Bowl, (number, Tower.Caught.Count), place.X, place.Y, width, slices: 115, heap: 30) { Helper = Slash }.FallApart();
        if (vegetable.Picture == Vegetables.Onion) await GiveMonocle();
    }

    async Task Slash(Vector2 place)
    {
        var arm = Game.Guest.ArmTowards(place);
        Game.Guest.OpenMouth(0.8f);
        await arm.Poke(place + new Vector2(60, 60));
        await After(0.15f);
        Game.Play(Effects.Slice);
        var marks = new Image(this, Pictures.ClawMarks, width: 260, order: Layers.Controls) { Position = ToLocal(place), LetsPressesThrough = true, Scale = new(0.6f) };
        Alongside(marks.ScaleTo(1.1f, 0.15f));
        Alongside(arm.DrawBack(0.2f));
        await marks.FadeTo(0, 0.25f, delay: 0.2f);
        marks.Remove();
    }

    /// <summary>One ring of the onion is just right for her eye.</summary>
    async Task GiveMonocle()
    {
        var cat = Game.Guest;
        var ring = new Image(cat, Vegetables.OnionRing, width: 96, order: 2) { Position = cat.ToLocal(Bowl.Place), LetsPressesThrough = true, IsOnTop = true };
        Alongside(ring.TurnTo(-400, 0.8f));
        await ring.JumpTo(eye, 200, 0.8f);
        ring.IsOnTop = false;
        Game.Play(Effects.Boing);
        cat.Cheer();
    }
}
