namespace Pipkin.Kit;

/// <summary>A board, with a knife if it needs one: what is laid on it is cut to pieces, and they go into their bowl.</summary>
public sealed class KnifeBoard : Item
{
    readonly Vector2 knifeAt;
    Tool? knife;

    /// <param name="knifeX">Where the knife lies, on the same table.</param>
    /// <param name="look">A board of the game's own.</param>
    public KnifeBoard(Thing parent, float x, float y, float width, float knifeX = 0, float knifeY = 0, Picture? look = null) :
        base(parent, look ?? Vessels.CuttingBoard, x, y, width) =>
        (knifeAt, IsLoose) = (new(knifeX, knifeY), false);

    /// <summary>Lies there as soon as a table speaks of it.</summary>
    public Tool Knife => knife ??= new(Parent!, Game.Blade, knifeAt.X, knifeAt.Y);
    Game Game => (Game)Scene;

    /// <summary>The child brings these onto the board in its own order, cuts each as often as it has looks, and brings the pieces to their bowl.</summary>
    /// <param name="each">Told after each cut.</param>
    /// <param name="then">Told when the pieces are in their bowl. The child may be busy with the next by then.</param>
    /// <param name="apart">Takes it apart without a knife.</param>
    /// <param name="comeAlone">One after the other hops onto the board by itself.</param>
    /// <param name="areCaught">Nobody has to carry the pieces: at a touch they fly into their bowl.</param>
    public async Task CutsAll(IEnumerable<(Food Food, Vessel Bowl, Sound Name)> vegetables, Action<Food>? each = null, Action<Vessel>? then = null,
        Func<Food, Task>? apart = null, bool comeAlone = false, bool areCaught = false)
    {
        var bowls = vegetables.ToDictionary(static vegetable => vegetable.Food, static vegetable => vegetable.Bowl);
        await CutsAll([.. vegetables.Select(static vegetable => (vegetable.Food, vegetable.Name))], async food =>
        {
            bowls.Remove(food, out var bowl);
            await BringTo(bowl!, food, bowls.Values, areCaught);
            return Return(food, bowl!);
        }, each, apart, comeAlone);

        async Task Return(Food food, Vessel bowl)
        {
            await Game.Clear(food, bowl);
            then?.Invoke(bowl);
        }
    }

    /// <summary>The same without bowls.</summary>
    /// <param name="brought">Where the child brings the pieces, and what becomes of them beside the next.</param>
    public async Task CutsAll(IReadOnlyList<(Food Food, Sound Name)> vegetables, Func<Food, Task<Task>> brought, Action<Food>? each = null, Func<Food, Task>? apart = null,
        bool comeAlone = false)
    {
        for (var left = vegetables.ToList(); left.Count > 0;)
        {
            var next = left[0];
            var food = comeAlone ? next.Food : await OneOf(left.Select(static vegetable => vegetable.Food).ToArray(), goodMove: next.Food).DroppedOn(this).Saying(next.Name);
            var taken = left.Find(vegetable => vegetable.Food == food);
            if (comeAlone || taken != next) Scene.Speaker.Say(taken.Name);
            left.Remove(taken);
            await CutUp(food, () => each?.Invoke(food), apart);
            var falling = await brought(food);
            if (left.Count == 0) await falling;
            else Alongside(falling);
        }
    }

    /// <summary>Who is quick cuts it while it is still on its way onto the board.</summary>
    async Task CutUp(Food food, Action each, Func<Food, Task>? apart)
    {
        Alongside(food.JumpOnto(this, 0, 0.3f * food.Height, height: 60));
        await (apart?.Invoke(food) ?? Knife.WorkOn(food, each));
    }

    /// <summary>
    /// Any empty bowl will do: then it has changed places with the one that was meant, and nobody sees it. Who touches the board when they have flown off it means them, too.
    /// </summary>
    async Task BringTo(Vessel bowl, Food food, IEnumerable<Vessel> empty, bool isCaught)
    {
        Invitation<Vessel> brought = food.DroppedOn(OneOf([bowl])), elsewhere = food.DroppedOn(OneOf(empty.ToArray())).TakesBack();
        if (!food.IsPartOf(this)) elsewhere = Any(elsewhere, this.PressedFor(() => bowl).TakesBack());
        var chosen = await (isCaught ? Any(food.PressedFor(() => bowl), brought.TakesBack(), elsewhere) : Any(brought, elsewhere)).Saying(Voices.PutItIn);
        (bowl.Position, bowl.Ware, chosen.Position, chosen.Ware) = (chosen.Position, chosen.Ware, bowl.Position, bowl.Ware);
    }

    /// <summary>All is cut: board and knife leave, and the full bowls come to the middle.</summary>
    public void MakeRoomFor(params Vessel[] bowls)
    {
        const float apart = 340, scale = 1.15f;
        knife?.Leave();
        this.Leave();
        foreach (var (i, bowl) in bowls.Index()) Alongside(Come(bowl, (i - (bowls.Length - 1) / 2f) * apart));

        async Task Come(Vessel bowl, float x)
        {
            bowl.ScaleTo(scale * 290 / bowl.Width);
            await bowl.MoveTo(x, -230);
            Game.Celebration.Burst(bowl.Place, 10);
        }
    }
}
