namespace Pipkin.Games.Desserts.Donut;

/// <summary>
/// The donut floats out at sea: it takes a dip in a bucket of icing, is rubbed with cream, and drifts past a dog who comes from a shower of
/// candies. A clam licks off what is no longer wanted.
/// </summary>
sealed class Decorating : Panel<DonutGame>
{
    static readonly Palette[] creams = [Palette.Pink, Palette.White, Palette.Cocoa, Palette.Butter, Palette.Teal];
    readonly Ring donut;
    readonly Bucket bucket;
    readonly Item tube;
    readonly Shower shower;
    readonly Tabs tabs;
    readonly Dictionary<int, Tab> rings;
    readonly Dictionary<int, Picture> looks = [];    // of what was chosen last
    readonly Bin bin;
    bool isBusy;

    public Decorating(DonutGame game) : base(game, Pictures.Sea)
    {
        donut = Game.Donut;
        bucket = new(this, 0, -190);                  // before the donut, and before nobody's face
        tube = new(this, Pictures.Tube, 560, -220, 180, order: 6) { Lies = -Item.Lying };
        shower = new(this, 600, 430);
        tabs = new(this, Beach.Rings);
        Picture[] buckets = [.. DonutShape.Colours.Select(Bucket.Of)];
        Picture[] tubes = [.. creams.Select(static colour => Pictures.Tube.Recoloured(Palette.Pink, colour))];
        Picture[] shells = [.. creams.Select(static colour => Pictures.CreamShell.Recoloured(Palette.Pink, colour))];
        Picture[] showers = [.. Shower.Kinds.Select(static kind => Shower.Offered(kind.Look))];
        rings = new()
        {
            [Ring.Icing] = tabs.Add(Sweets.DonutIcingRingPink, buckets, choice =>
                Call(Ring.Icing, bucket, choice, () => bucket.Colour = DonutShape.Colours[choice.Index], donut.Coat(choice.Index)), locked: 1),
            [Ring.Cream] = tabs.Add(Pictures.CreamShell, tubes, choice =>
                Call(Ring.Cream, tube, choice, () => tube.Picture = choice.Picture, shells[choice.Index]), locked: 1),
            [Ring.Candy] = tabs.Add(Sweets.CandyButtonRed, showers, choice =>
                Call(Ring.Candy, shower, choice, () => shower.Kind = Shower.Kinds[choice.Index]), locked: 1),
        };
        bin = new(this, -835, -245, 230) { Looks = (Pictures.Clam, Pictures.ClamOpen) };
        ComeLater(bucket, tube, shower, bin);
    }

    protected internal override View View => DonutGame.AtSea;

    protected override async Task Steps()
    {
        Stand(pipkin: -650);
        Game.Settle(x: 640, size: 1.05f);
        Game.Swim();
        await Fetch(0, -15, scale: 1.25f);
        Alongside(bin.Enter());
        var dip = Any(Ready(bucket, donut).DroppedOn(bucket), Ready(bucket, bucket).DroppedOn(donut).TakesBack(), Ready(bucket, bucket, donut, Dish).Pressed().TakesBack())
            .Saying(Voices.DipIt);
        var rub = Tubes(isNew: true).RubbedOn(donut, distance: 30).OrPressed(Ready(tube, tube, Dish)).Saying(Voices.Cream);
        var pull = Ready(shower, shower.Knob, shower, donut, Dish).Pressed().Saying(Voices.PullIt);
        using (Allow(dip.ShownFirst(static () => true), Dip))
        using (Allow(rub.ShownFirst(static () => true), Rub))
        using (Allow(Tubes(isNew: false).RubbedOn(donut, distance: 30).TakesBack(), Rub))
        using (Allow(pull.ShownFirst(static () => true), Strew))
        using (Allow(OneOf(new[] { donut }.Where(_ => !isBusy && donut.Toppings.Any())).DroppedOn(bin).TakesBack(), LickOff))
        using (Allow(bin.Pressed().TakesBack(), bin.Snap))
            await tabs.DecorateInTurn();
        tabs.Hide();
        PutAway();
        bin.Leave();
        await Next(withCamera: true);
    }

    /// <summary>It has come, and waits for a touch on one of these.</summary>
    Choice<Thing> Ready(Thing tool, params Thing[] handles) => OneOf(handles.Where(_ => IsThere(tool)));

    /// <summary>What is about to leave isn't.</summary>
    bool IsThere(Thing tool) => tool is { IsVisible: true, IsBusy: false } && !isBusy;

    /// <summary>What the child draws with, for the first time or on and on.</summary>
    Choice<Thing> Tubes(bool isNew) => OneOf(new Thing[] { tube, donut }.Where(_ => IsThere(tube) && donut.Worn(Ring.Cream) is null == isNew));

    /// <summary>From where it was offered to where it is used. A donut that wears icing or cream has the new colour at once.</summary>
    async Task Call(int kind, Thing tool, TrayChoice choice, Action fill, Picture? look = null)
    {
        rings[kind].IsUsed = donut.Worn(kind) is not null;
        await Until(() => !isBusy);
        if (look is not null) looks[kind] = look;
        if (look is not null && donut.Worn(kind) is { } worn)
        {
            foreach (var part in worn.Children.OfType<Image>()) part.Picture = look;
            fill();                                  // the child may draw on with it
            Cheer(donut);
            return;
        }
        if (kind != Ring.Icing && donut.Worn(Ring.Icing) is null)
        {
            tabs.Miss(rings[Ring.Icing]);            // nothing sticks without it
            return;
        }
        isBusy = true;
        PutAway(but: tool);
        await tool.Done();
        fill();
        var place = tool.Rest;
        (tool.IsVisible, tool.Position, tool.Scale) = (true, ToLocal(choice.Start), new(0.4f));
        Play(Effects.WhooshIn);
        tool.ScaleTo(1, 0.4f);
        await tool.JumpTo(place, 90, 0.4f).Yields(); // the child may be done with all of them
        isBusy = false;
    }

    void PutAway(Thing? but = null)
    {
        foreach (var tool in new Thing[] { bucket, tube, shower }.Where(tool => tool != but && tool.IsVisible)) tool.Leave();
    }

    /// <summary>The child may tick it off already, but nothing else is done with the donut meanwhile.</summary>
    async Task Work(int kind, Func<Thing, Task> lay)
    {
        isBusy = rings[kind].IsUsed = true;
        await lay(kind == Ring.Cream && donut.Worn(kind) is { } drawn ? drawn : donut.Wear(kind));
        Cheer(donut);
        isBusy = false;
    }

    /// <summary>The dog heads it back to where it lay.</summary>
    Task Dip() => Work(Ring.Icing, async coat =>
    {
        await bucket.Dip(donut, () => _ = new Image(coat, looks[Ring.Icing], width: Ring.Wide));
        bucket.Leave();
        donut.PutOn(this);
        donut.Order = 7;
        await donut.JumpTo(Game.Forehead.Under(0.5f * donut.Extent.Y), 60, 0.3f);
        Game.Forehead.Bump();
        await Game.LieDown(donut);
    });

    /// <summary>Cream comes where the finger goes, for as long as it draws. Who only taps gets a whole wreath.</summary>
    Task Rub() => Work(Ring.Cream, async cream =>
    {
        const float apart = 45;
        const int few = 3;
        using var errand = new Errand(tube, tube);   // nobody puts it away meanwhile
        var (home, shell, finger) = (tube.Rest, looks[Ring.Cream], Game.Loop.Pointer);
        var (isNew, isTap) = (!cream.Children.Any(), !finger.IsDown);
        while (finger.IsDown)
        {
            await Squeeze(finger.Place);
            var place = donut.ToLocal(finger.Place);
            if (donut.Shape.Icings[0].CoversAround(place, Ring.Wide) && HasRoom(place)) Lay(place);
        }
        if (isTap || cream.Children.Count < few)
            foreach (var place in donut.Round(Ring.Shells, shift: 0.5f).Where(HasRoom))
            {
                await Squeeze(donut.ToScene(place));
                Lay(place);
            }
        if (isNew)
        {
            await Squeeze(Game.Forehead.Nose);       // noses burn first
            Game.Forehead.Cream(shell);
        }
        tube.TurnTo(0, 0.2f);
        await tube.MoveTo(home, 0.2f);
        tube.IsOnTop = false;

        bool HasRoom(Vector2 place) => cream.Children.All(other => Vector2.Distance(other.Position, place) > apart);

        void Lay(Vector2 place)
        {
            var turn = float.RadiansToDegrees(MathF.Atan2(place.Y, place.X)) - 90;
            new Image(cream, shell, place.X, place.Y, 88) { Scale = Vector2.Zero, Turn = turn }.ScaleTo(1, 0.3f, ease: Ease.Back);
            Game.PlayNote(Effects.Chime, cream.Children.Count);
        }
    });

    Task Squeeze(Vector2 at) => tube.Reach(at, new(0, -0.46f * tube.Height), turn: 15, seconds: 0.12f);

    Task Strew() => Work(Ring.Candy, async candies =>
    {
        await shower.Rain(Game.Guest, donut, candies);
        shower.Leave();
    });

    /// <summary>What lies on top. Icing and cream are chosen anew before anything else comes; without candies a donut is finished, too.</summary>
    async Task LickOff()
    {
        PutAway();
        var topping = donut.Toppings.MaxBy(static topping => topping.Order)!;
        (isBusy, rings[topping.Order].IsUsed) = (true, topping.Order == Ring.Candy);
        await bin.Swallow(topping);
        await Game.LieDown(donut);
        isBusy = false;
    }

    protected internal override void TidyUp() => Game.GoBack();
}
