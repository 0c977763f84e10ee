namespace Pipkin.Games.Desserts.Cake;

/// <summary>The next cake wears it. Then it drops right over that, and whomever the child touches is under it.</summary>
sealed class GreatHat : Image
{
    const float Above = 400, Worn = 0.55f, Low = 0.66f;      // how high it stands on the plate
    readonly CakeGame game;
    readonly Hideout room;
    readonly Vector2 home;

    public GreatHat(CakeGame game) : base(game.Dish, Pictures.GreatHat, width: 620, order: 500)
    {
        (this.game, room) = (game, new(game));
        home = new(0, Low * Height / 2 - 30);
        (Position, Scale) = (new(0, 255 + Worn * Height / 2), new(Worn));
    }

    /// <summary>Down behind the counter, and up on the plate: hello! A moment later all is as it was.</summary>
    public async Task Conjure(Character friend)
    {
        const float quick = 0.25f;
        if (Scale.X < 1) await Drop();
        var place = friend.Position;
        await room.Swallow(friend, quick);
        Show(friend);
        await Lift();
        friend.Cheer();
        await After(0.5f);
        await MoveTo(Rest - new Vector2(0, Above), 0.15f, ease: Ease.In);
        Play(Effects.Drum);
        game.Dish.Squash(0.05f);
        await room.GiveBack(friend, place, quick);
    }

    async Task Drop()
    {
        ScaleTo(new Vector2(1, Low), 0.3f);
        await MoveTo(home, 0.3f, ease: Ease.In);
        Play(Effects.Drum);
        game.Dish.Squash(0.05f);
        game.Cake.Hide();
    }

    /// <summary>Who has birthday wears every hat that he gets, and this one is the best: it is the cake.</summary>
    public async Task Reveal(Character frog)
    {
        await room.Swallow(frog, 0.4f);
        Show(frog);
        game.Hats.MakeRoom();
        game.Cake.LieOn(frog);
        Play(Effects.Whistle);
        await MoveTo(Position + new Vector2(0, 1300), 0.7f);
        Remove();
    }

    void Show(Character friend)
    {
        friend.PutOn(game.Cake, 0, 62);
        friend.Order = 0;                            // within its ribbon
    }

    Motion Lift()
    {
        Play(Effects.Spray);
        game.Celebration.Burst(Place, 20);
        return MoveTo(Rest + new Vector2(0, Above), 0.2f);
    }
}
