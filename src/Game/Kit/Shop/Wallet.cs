namespace Pipkin.Kit;

/// <summary>
/// What is the same wherever a child pays: by a touch it chooses card or money. The card goes in, and star, square and circle are pressed; or money
/// goes in piece by piece. Who swallows that, and what comes out again, is the game's own.
/// </summary>
/// <param name="parent">Where the buttons lie.</param>
/// <param name="width">Of all buttons together.</param>
sealed class Wallet(Thing parent, float x, float y, float width)
{
    static readonly (Picture Button, Picture Mark, Sound Beep)[] shapes =
    [
        (Interface.ButtonShapeStar, Interface.ReceiptStar, Effects.KeyBeep1),
        (Interface.ButtonShapeSquare, Interface.ReceiptSquare, Effects.KeyBeep2),
        (Interface.ButtonShapeCircle, Interface.ReceiptCircle, Effects.KeyBeep3),
    ];

    /// <summary>What appears on a receipt.</summary>
    public static readonly Picture[] Marks = [.. shapes.Select(static shape => shape.Mark)];

    /// <summary>Whether the child takes the card.</summary>
    /// <param name="there">What stands for card and money, if there are no buttons.</param>
    public async Task<bool> IsCard(Thing[]? there = null)
    {
        const float doubt = 10;
        var ways = there ?? Lay(Interface.ButtonPayCard, Interface.ButtonPayCash);
        var (clock, begun) = (parent.Scene.Clock, parent.Scene.Clock.Now);
        // Either will do: the hand shows one of them, and to a child who is still in doubt the other.
        var way = await Any(OneOf(ways).Pressed(), OneOf([ways[1]]).Pressed().ShownFirst(() => clock.Now > begun + doubt)).Saying(Voices.PleasePay);
        foreach (var one in ways) Alongside(Go(one));
        return way == ways[0];
    }

    /// <summary>Each by a touch of its own, on the money or on what wants it: what happens with one goes on while the child brings the next.</summary>
    public static Task PutIn(IReadOnlyList<Thing> money, Thing till, Func<Thing, Task> then, Sound? saying = null) =>
        Each(money, left => Any(OneOf(left).DroppedOn(till), OneOf(left).MeantBy(till))
            .Saying(saying ?? Voices.PutItIn).Quietly(left.Count < money.Count), then);

    /// <summary>Star, square and circle. Their marks are printed one after the other, however quickly the child presses.</summary>
    /// <param name="there">Where they belong to something, if not in a row.</param>
    public Task PressShapes(Func<Picture, Task> print, params Image[] there)
    {
        var (keys, last) = (there is [] ? Lay([.. shapes.Select(static shape => shape.Button)]) : there, Task.CompletedTask);
        foreach (var key in there) Alongside(key.PopUp());
        return Each(keys, left => OneOf(left).Pressed().Saying(Voices.PressIt).Quietly(left.Count < keys.Length), key =>
        {
            var (_, mark, beep) = shapes[Array.IndexOf(keys, key)];
            parent.Play(beep);
            Alongside(Go(key));
            return last = Follow(last, mark);
        });

        async Task Follow(Task before, Picture mark)
        {
            await before;
            await print(mark);
        }
    }

    /// <summary>The mark appears in its place.</summary>
    public static async Task Print(Image receipt, Picture mark) =>
        await new Image(receipt, mark, width: receipt.Width, order: 1) { Scale = new(1.6f) }.ScaleTo(1, 0.2f);

    Image[] Lay(params Picture[] pictures)
    {
        var each = width / pictures.Length;
        return [.. pictures.Select((picture, i) =>
        {
            var button = new Image(parent, picture, x + (i - (pictures.Length - 1) / 2f) * each, y, 0.92f * each, Layers.Controls) { Scale = Vector2.Zero };
            button.ScaleTo(1, 0.3f, ease: Ease.Back);
            return button;
        })];
    }

    static Task Go(Thing button) => button.ScaleTo(0, 0.2f).AndGone();
}
