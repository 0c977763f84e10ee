namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>The steam of the soup. It winds up out of its wok, grows with all that goes in, and at last sleeps round a bowl.</summary>
sealed class Dragon : Thing
{
    const int Count = 36;
    const float Thick = 96, Step = 10.2f, Longest = 27.5f, Small = 6.5f, Grows = 4.4f, Sag = 110, CurlSeconds = 1.8f, Snores = 3.4f;
    static readonly Vector2 ring = new(285, 72);
    readonly Image[] fins, edges, puffs;
    readonly Image head;
    readonly Particles breath;
    Vector2 wok, pull;                               // pull: from where its head would be to where it is
    Thing? prey;
    Palette colour = Palette.Sky;                    // of what it has eaten last
    int dyed = Count;                                // so far down it has that colour
    float goal, length, curl, nextSnore, wind, haste, peeps;
    float gulp = 2 * Count;                          // where a mouthful is on its way down
    bool isDrinking, isCurled;

    public Dragon(Game game) : base(game)
    {
        IsVisible = false;
        fins = [.. Enumerable.Range(0, Count).Select(_ => new Image(this, Pictures.DragonFin, width: 1.3f * Thick))];
        edges = [.. Enumerable.Range(0, Count).Select(_ => new Image(this, Pictures.DragonEdge, width: Thick + 22, order: 1))];
        puffs = [.. Enumerable.Range(0, Count).Select(i => new Image(this, Scales(i), width: Thick, order: 2))];
        head = new(this, Pictures.DragonAwake, width: 310, order: 3);
        breath = new(head, Sprays.Cloud(Interface.SteamPuff), 0, -40, order: 1);
    }

    static Drawing Scales(int i) => i % 4 == 0 ? Pictures.DragonScales : Pictures.DragonBelly;

    /// <summary>Here it comes, still very small.</summary>
    public void RiseFrom(Vessel vessel)
    {
        PutOn(vessel.Inside, vessel.Middle.X, vessel.Middle.Y);
        (Order, IsVisible, goal) = (950, true, Small);
    }

    /// <summary>With each thing that goes in it is longer.</summary>
    public void Grow()
    {
        goal = MathF.Min(goal + Grows, Count);
        Play(Effects.Whee, volume: 0.5f, speed: 1.5f - goal / Count);
    }

    /// <summary>Its face.</summary>
    Drawing Look
    {
        get;
        set => head.Picture = (field = value).Recoloured(Palette.Sky, colour);
    } = Pictures.DragonAwake;

    /// <summary>Its neck is as long as it has to be: the child pulls its head to whatever it should eat.</summary>
    public Invitation<Portion> SnapsAt(Choice<Portion> food) => head.DroppedOn(food).ShownAtOnce();

    /// <summary>Snap, and back home. Gulp! It goes down inside, as far as the wok, and what was round it comes out again.</summary>
    /// <param name="taste">The colour that it leaves on its way.</param>
    public async Task Swallow(Portion food, Palette taste)
    {
        (prey, head.Home, head.IsOnTop) = (food, null, false);
        await After(0.09f);
        if (prey == food) prey = null;
        Play(Effects.Thwip);
        food.IsOnTop = true;
        food.ScaleTo(0.5f, 0.15f);
        await food.JumpTo(food.Parent!.ToLocal(ToScene(Neck)), 60, 0.17f);
        Play(Effects.ButterPlop, speed: 0.7f);
        (gulp, colour, dyed) = (0, taste, 0);
        Look = Look;
        head.Punch(0.2f, 0.4f);
        await food.Spill();
    }

    /// <summary>Who needs a ladle? The child pulls its head over there.</summary>
    public Invitation<Thing> BendsOver(Vessel bowl) => head.DroppedOn(bowl).ShownAtOnce();

    /// <summary>Slurp! All the soup goes up inside it, and out again at the other end.</summary>
    public async Task BlowInto(Vessel bowl, Vessel wok, Liquid soup, Func<Task> filling)
    {
        const int gulps = 3;
        (prey, head.Home, head.IsOnTop, isDrinking) = (new Thing(bowl, 0, 275), null, false, true);
        foreach (var part in wok.Contents) part.FadeTo(0, 0.8f);
        for (var i = 0; i < gulps; i++)
        {
            gulp = Count;
            Play(Effects.Slurp, speed: 0.9f + 0.1f * i);
            await After(0.15f);
        }
        Look = Pictures.DragonSneezing;
        head.Punch(0.2f, 0.4f);
        soup.Sounds(head, 1);
        var stream = new Trickle(bowl.Inside, soup, () => head.ToScene(0, -55), () => bowl.Middle.Y);
        await filling();
        await stream.RunDry();
        stream.Remove();
        (prey, isDrinking, gulp, Look) = (null, false, 2 * Count, Pictures.DragonAwake);
    }

    /// <summary>It winds like a whirlwind, and the whisk with it.</summary>
    public void Whirl() => haste = 2;

    /// <summary>Pepper! All that it has grown goes off at once, and comes back.</summary>
    public async Task Sneeze(Bamboo bamboo, params Character[] friends)
    {
        Look = Pictures.DragonSneezing;
        for (var i = 0; i < 2; i++)
        {
            Play(Effects.DeepBreath, speed: 1.2f + 0.3f * i);
            await head.Punch(0.15f + 0.1f * i, 0.5f);
        }
        Play(Effects.Sneeze);
        breath.Burst(26);
        length *= 0.3f;
        bamboo.Bend();
        foreach (var friend in friends) friend.Duck();
        await After(0.7f);
        Look = Pictures.DragonAwake;
        foreach (var friend in friends) friend.Cheer();
    }

    /// <summary>Warm, round, and just long enough.</summary>
    public void CurlRound(Vessel bowl)
    {
        var (from, dish) = (Place, bowl.Parent!);
        var foot = bowl.Position - new Vector2(0, 0.6f * bowl.Extent.Y);
        PutOn(dish, foot.X, foot.Y);
        (Order, Scale, Turn, goal, isCurled) = (0, Vector2.One, 0, Count, true);
        wok = ToLocal(from);
        var before = new Thing(dish, foot.X, foot.Y, order: 10);
        for (var i = 0; i < Count; i++)
        {
            if (Curled(i).Y >= 0) continue;
            fins[i].PutOn(before);
            edges[i].PutOn(before);
            puffs[i].PutOn(before);
        }
        head.PutOn(before);
        Play(Effects.Yawn);
    }

    /// <summary>Who touches it isn't told to.</summary>
    public Invitation<Image> Nudged() => OneOf([head, .. puffs]).Pressed().TakesBack();

    /// <summary>One eye opens, sees who it is, and shuts again.</summary>
    public void Peep()
    {
        peeps = Scene.Clock.Now + 1;
        Play(Effects.Hum);
        head.Punch(0.08f, 0.4f);
    }

    /// <summary>Who has cooked all this may have some, too.</summary>
    public Invitation<Thing> Offered(Thing spoon) => spoon.DroppedOn(head).TakesBack();

    /// <summary>He licks at it without waking up.</summary>
    public void Lick()
    {
        Peep();
        Play(Effects.Slurp);
        breath.Burst(8);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        length = float.Lerp(length, MathF.Max(goal, pull.Length() / Longest), Ease.Follow((pull.Length() > Thick ? 25 : 2.5f) * seconds));
        haste = MathF.Max(0, haste - 2 * seconds);
        gulp += (isDrinking ? -42 : 42) * seconds;
        wind += (2.2f + 5 * haste) * seconds;
        if (isCurled) curl = MathF.Min(1, curl + seconds / CurlSeconds);
        if (Scene.Loop.Pointer.Held != head && !head.IsFlyingHome)
            head.Position = Vector2.Lerp(head.Position, prey is null ? Neck : ToLocal(prey.Place), isCurled ? 1 : Ease.Follow(16 * seconds));
        pull = head.Position - Neck;
        var ahead = Spot(0) + pull;
        head.Scale = new(float.Lerp(0.55f, 1, MathF.Min(1, length / 21)));
        for (var i = 0; i < Count; i++)
        {
            var place = Spot(i) + pull * MathF.Pow(MathF.Max(0, length - i) / MathF.Max(1, length), 1.2f + 1.8f * curl);       // up first, and over the rim
            var way = ahead - place;
            var size = MathF.Min(1, MathF.Max(0.1f * curl, (length - i) / 11))
                * (1 + 0.03f * MathF.Sin(2 * now - 0.18f * i) + 0.6f * MathF.Exp(-MathF.Pow(i - gulp, 2) / 8));
            place.Y -= Sag * MathF.Min(1, pull.Length() / 700) * MathF.Sin(MathF.PI * Math.Clamp(i / MathF.Max(1, length), 0, 1));      // below all paws
            fins[i].Position = edges[i].Position = puffs[i].Position = place;
            fins[i].Scale = edges[i].Scale = puffs[i].Scale = new(size);
            // Its fins stand on its back, and up when it lies.
            fins[i].Turn = float.RadiansToDegrees((1 - curl) * MathF.Atan2(way.Y, way.X));
            ahead = place;
        }
        for (; dyed < MathF.Min(Count, gulp); dyed++)
        {
            edges[dyed].Picture = Pictures.DragonEdge.Recoloured(Palette.Sky, colour);
            puffs[dyed].Picture = Scales(dyed).Recoloured(Palette.Sky, colour);
        }
        if (curl == 1) Sleep(now);
    }

    /// <summary>Where its head is if nobody pulls it.</summary>
    Vector2 Neck => Spot(0) + new Vector2(0, float.Lerp(30, 20, curl));

    void Sleep(float now)
    {
        Look = now < peeps ? Pictures.DragonPeeping : Pictures.DragonAsleep;
        head.Turn = 3 * MathF.Sin(now);
        if (now < nextSnore) return;
        nextSnore = now + Snores;
        Play(Effects.Snore, volume: 0.4f, speed: 1.3f);
    }

    /// <summary>Where this part of it is: its head goes first.</summary>
    Vector2 Spot(int i)
    {
        var part = Math.Clamp(2 * curl - i / (float)Count, 0, 1);
        return part == 1 ? Curled(i) : Vector2.Lerp(wok + Winding(i), Curled(i), Ease.InOut(part));
    }

    Vector2 Winding(int i)
    {
        var up = MathF.Max(0, length - i);
        return new(8.5f * MathF.Min(up, 13) * MathF.Sin(0.26f * up - wind), Step * up);
    }

    static Vector2 Curled(int i)
    {
        var angle = float.DegreesToRadians(-125 + 330f * i / Count);
        return ring * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
    }
}
