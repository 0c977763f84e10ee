namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>
/// A fashion show: down the catwalk come cupcakes, each in another hairdo, and in the front row sit friends who can't keep their paws to themselves. Off goes the
/// cake, its paper runs, and the next one is here. The finger pulls the carpet, and who walks on it comes along.
/// </summary>
sealed class Catwalk : Thing
{
    const float Far = 110, Near = -455, Tiny = 0.2f, Life = 1.5f, Queue = 0.3f;     // from one to the next
    // Where they stand in the end, at both sides of who is new.
    static readonly (Vector2 Place, float Size)[] last = [(new(-700, -130), 0.55f), (new(700, -130), 0.55f), (new(-820, 230), 0.45f), (new(820, 230), 0.45f)];
    static readonly Picture[] crowns = [Pictures.GreatWig, Pictures.GreatHat, Pictures.GreatJelly];
    readonly CreamCupcakeGame game;
    readonly List<(Client Model, float Way)> models = [];
    Image? next;                                     // in the door
    int shown;
    bool isOver;                                     // they make way for somebody else

    public Catwalk(CreamCupcakeGame game) : base(game, order: Layers.Friends - 1)
    {
        (this.game, IsFixed) = (game, true);
        _ = new Image(this, Pictures.Catwalk, width: 1920) { IsFixed = true };
        foreach (var paper in CreamCupcakeGame.Papers[..4])
        {
            var model = new Client(this, paper, 0, 0) { Flavour = game.Flavour, Shivers = false };
            _ = new Image(model, Pictures.Heels, 0, -262, 190, order: -1) { LetsPressesThrough = true };
            model.Hair.Copy(game.Client.Hair, dye: shown);
            Alongside(model.Rise(0));
            model.Hair.Blow(shown++ - 1);
            models.Add((model, 1 - Queue * (models.Count + 1)));
        }
        Advance(0);
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < models.Count; i++)
        {
            var (model, way) = models[i];
            way = float.Lerp(way, MathF.Max(0, 1 - Queue * i), Ease.Follow(4 * seconds));
            models[i] = (model, way);
            var (depth, step) = (way * way, MathF.Sin(9 * Scene.Clock.Now + 2 * i));
            var size = float.Lerp(Tiny, Life, depth);
            (model.Scale, model.Turn) = (new(size), 4 * step);
            var side = i % 2 == 0 ? -1 : 1;
            model.Position = new(26 * step * size + 580 * side * size * (1 - depth), float.Lerp(Far, Near, depth) + size * (310 + 10 * MathF.Abs(step)));
            if (isOver) (model.Position, model.Scale) = (last[i].Place, new(last[i].Size));
            if (model.Order != 20 - i) model.Order = 20 - i;
        }
    }

    /// <summary>All that walk on it totter.</summary>
    void Pull(float by)
    {
        const float length = 900;
        for (var i = 0; i < models.Count; i++) models[i] = models[i] with { Way = Math.Clamp(models[i].Way + by / length, 0, 1.1f) };
    }

    /// <summary>Whoever is in front has been beautiful for long enough.</summary>
    Image Snatch()
    {
        var model = models[0].Model;
        var cake = new Image(this, model.Undressed(), width: Client.Wide, order: 30) { Position = model.Position, Scale = model.Scale };
        Alongside(Flee(model));
        models.RemoveAt(0);
        model.Hair.Dye(1);
        model.Hair.Blow(shown++);
        models.Add((model, 0));
        return cake;
    }

    async Task Flee(Client model)
    {
        var side = shown % 2 == 0 ? 1 : -1;
        var paper = new Image(this, model.Bald(), width: Client.Wide, order: 29) { Position = model.Position, Scale = model.Scale };
        Play(Effects.Whee, speed: 1.3f);
        paper.ScaleTo(0.5f * paper.Scale, 0.9f);
        await paper.JumpTo(new(1200 * side, 60), 260, 0.9f, turn: -40 * side).AndGone();
    }

    /// <summary>Now it is their turn: two more cupcakes, the largest of all.</summary>
    public async Task Show(Character[] friends)
    {
        Play(Effects.DrumRoll);
        isOver = true;
        foreach (var (place, size) in last)
        {
            var column = new Image(this, Pictures.Column, place.X, 0, 420 * size, order: size > 0.5f ? 2 : 1) { LetsPressesThrough = true };
            column.Position = new(place.X, place.Y - 290 * size - column.Height / 2);       // up to their heels
        }
        foreach (var (number, friend) in friends.Index())
        {
            const float wide = 440;
            var side = 2 * number - 1;
            friend.PutOn(this);
            friend.IsOnItsFeet = false;
            friend.Order = 40;
            foreach (var (part, order) in new[] { (Sweets.CupcakeCaseWhiteBack, -2), (Sweets.CupcakeCaseWhiteFront, 7) })
                _ = new Image(friend, part.Recoloured(Palette.White, CreamCupcakeGame.Papers[4 - number]), 0, -128, wide, order) { LetsPressesThrough = true };
            _ = new Image(friend, Pictures.Heels, 0, -380, 210, order: -3) { LetsPressesThrough = true };
            (friend.Position, friend.Scale) = (new(90 * side, 150), new(0.2f));
            friend.ScaleTo(1.05f, 1.2f, ease: Ease.In);
            friend.MoveTo(270 * side, -45, 1.2f, ease: Ease.In);
        }
        for (var step = 0; step < 4; step++)
        {
            foreach (var friend in friends) friend.Wobble(6, 0.3f);
            Play(Effects.Tick);
            await After(0.3f);
        }
        Play(Effects.Victory);
        foreach (var friend in friends) friend.Cheer(2);
    }

    /// <summary>One for both of them, down to their brows: a wig, a hat with all the fruit there is, a shower cap of jelly. The next one waits in the door, on heels.</summary>
    public Thing Crown(int time)
    {
        const float door = 318;
        var crown = new Thing(this, 0, 177, order: 50);
        _ = new Image(crown, crowns.InTurn(time), width: 1240);
        if (next is null)
        {
            next = new(this, crowns[0], 0, door, 300, order: 1) { LetsPressesThrough = true };
            _ = new Image(next, Pictures.Heels, 0, -98, 120, order: -1) { LetsPressesThrough = true };
        }
        next.Picture = crowns.InTurn(time + 1);
        return crown;
    }

    /// <summary>There is always one more who wants to be seen.</summary>
    public sealed class Snack(Catwalk catwalk) : Leading
    {
        const int Looks = 9;
        const float Length = 330;                    // so far it is pulled for each
        int eaten;

        public override bool IsOver => eaten >= Looks;
        protected override Vector2[] Way => [new(0, 40), new(0, -380), new(0, 40), new(0, -380)];

        protected override bool Lead(Vector2 finger)
        {
            catwalk.Pull(-Moved.Y);
            return HasGone(Length);
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            if (IsOver) return;
            eaten++;
            var hair = catwalk.game.HairOf(friend);
            hair.Copy(catwalk.models[0].Model.Hair, dye: 0);
            hair.Blow(eaten);
            await friend.Taste(catwalk.Snatch());
        }
    }
}
