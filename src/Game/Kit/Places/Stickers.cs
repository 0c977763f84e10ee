namespace Pipkin.Kit;

/// <summary>Can be held by its holes and beside its thin parts too.</summary>
public sealed class Sticker(Thing parent, Picture picture, float x, float y, float width) : Image(parent, picture, x, y, width, order: 1)
{
    const float Gives = 150;
    bool isFree;

    /// <summary>It sticks to its tray: it stretches as it is pulled, and snaps off.</summary>
    public bool Sticks { get; init; }

    protected override bool Shows(Vector2 local, float margin) => local.Length() < Width / 2 + margin;

    protected override void Advance(float seconds)
    {
        if (!Sticks || isFree || !IsOnTop || Home is not { } home) return;
        var way = Place - home.Parent.ToScene(home.Position);
        var pull = MathF.Min(1, way.Length() / Gives);
        (Scale, Turn) = (new(1 - 0.3f * pull, 1 + 0.6f * pull), pull * (MathF.Atan2(-way.X, MathF.Abs(way.Y)) * MathF.Sign(way.Y) * (180 / MathF.PI)));
        if (pull < 1) return;
        isFree = true;
        Scene.Speaker.Play(Effects.Twang);
        ScaleTo(1, 0.4f, ease: Ease.Bounce);
        TurnTo(0, 0.2f);
    }
}

/// <summary>A tray of stickers that never runs dry. Each may lie anywhere on the dish, and be taken up again.</summary>
public sealed class Stickers : Thing
{
    const float Gap = 30, Frame = 90, Away = 900, Widest = 1400;
    readonly Thing dish;
    readonly Vector2 rest;
    readonly float step;
    readonly Sticker[] ready;                        // the uppermost of each pile
    readonly List<Sticker> used = [];
    int uppermost = 10;

    /// <param name="size">Units that each may fill, here and on the dish.</param>
    public Stickers(Panel panel, Thing dish, IReadOnlyList<Picture> pictures, float x = 0, float y = 400, float size = 120)
        : base(panel, x, MathF.CopySign(Away, y), Layers.Controls - 1)
    {
        (this.dish, rest) = (dish, new(x, y));
        step = MathF.Min(size + Gap, (Widest - Frame) / pictures.Count);
        var board = new Image(this, Interface.PanelShelfLow, width: pictures.Count * step + Frame) { IsFixed = true };
        board.Scale = new(1, (size + Frame) / board.Height);
        ready = new Sticker[pictures.Count];
        for (var i = 0; i < ready.Length; i++) ready[i] = Another(pictures[i], i);
    }

    /// <summary>What the dish leans on, and how high its ledge is there: what misses the dish slides down to it, and can be taken from there.</summary>
    public (Thing Board, float Height)? Ledge { get; init; }
    /// <summary>They have to be peeled off their tray.</summary>
    public bool ArePeeled { get; init; }
    /// <summary>Where on the dish those fly that the child only taps, if not just anywhere.</summary>
    public Thing? Aim { get; set; }
    /// <summary>What else happens when one has come to lie on the dish.</summary>
    public Action<Sticker> Sticks { get; init; } = static _ => { };

    /// <summary>Those on the dish.</summary>
    public IEnumerable<Sticker> Stuck => used.Where(sticker => sticker.Parent == dish);

    /// <summary>The child drags them where it likes, or taps one to see it fly. It may go on when there are enough.</summary>
    public async Task Decorate(int enough)
    {
        await Open();
        StaysInReach();
        await Until(() => Stuck.Count() >= enough);
    }

    /// <summary>Whenever it is open, the child may take from it.</summary>
    public void StaysInReach()
    {
        Thing[] grounds = Ledge is { } ledge ? [dish, ledge.Board] : [dish];
        Allow(OneOf(ready).LaidOn(grounds).Saying(Voices.DecorateIt), laid => Alongside(Lay(laid.Item, laid.Target)));
        Allow(OneOf(ready).Pressed(), sticker => Alongside(Fly(sticker)));
        Allow(OneOf(used).LaidOn(grounds).TakesBack(), laid => Alongside(Lay(laid.Item, laid.Target)));
    }

    /// <summary>Somebody else has laid this on the dish: it can be taken up like the others.</summary>
    public void Add(Sticker sticker)
    {
        Take(sticker, dish);
        used.Add(sticker);
    }

    public Motion Open() => MoveTo(rest, ease: Ease.Back);
    public Motion Close() => MoveTo(rest.X, MathF.CopySign(Away, rest.Y));

    async Task Fly(Sticker sticker)
    {
        Take(sticker, dish);
        sticker.IsOnTop = true;
        await sticker.JumpTo(dish.ToLocal(dish.FreePlace(Scene.Loop.Random, Aim)), 120, 0.5f);
        sticker.IsOnTop = false;
        used.Add(sticker);
        await Stick(sticker);
    }

    async Task Lay(Sticker sticker, Thing ground)
    {
        Take(sticker, ground);
        if (!used.Contains(sticker)) used.Add(sticker);
        if (ground == dish) await Stick(sticker);
        else await SlideDown(sticker);
    }

    async Task Stick(Sticker sticker)
    {
        Scene.Speaker.Play(Effects.ButterPlop);
        Sticks(sticker);
        await sticker.Squash(0.2f);
    }

    async Task SlideDown(Sticker sticker)
    {
        Scene.Speaker.Play(Effects.Squeak);
        Alongside(sticker.Wobble(15, 1));
        await sticker.MoveTo(sticker.Position.X, Ledge!.Value.Height + sticker.Height / 2 * sticker.Scale.Y, 0.8f, ease: Ease.In);
        Scene.Speaker.Play(Effects.DropSoft);
        await sticker.Squash(0.25f);
    }

    /// <summary>The latest lies on top, and there is another one beneath what leaves the tray.</summary>
    void Take(Sticker sticker, Thing ground)
    {
        if (Array.IndexOf(ready, sticker) is var pile and >= 0) ready[pile] = Another(sticker.Picture, pile);
        sticker.PutOn(ground);
        sticker.Order = ++uppermost;
    }

    Sticker Another(Picture picture, int pile)
    {
        var width = (step - Gap) * MathF.Min(1, picture.Size.X / picture.Size.Y);
        var another = new Sticker(this, picture, (pile - (ready.Length - 1) / 2f) * step, 4, width) { Scale = Vector2.Zero, Sticks = ArePeeled };
        another.ScaleTo(1, 0.4f, delay: 0.1f, ease: Ease.Back);
        return another;
    }
}
