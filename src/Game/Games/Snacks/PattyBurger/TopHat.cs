namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>A magician's hat with a rabbit in it, who always pops up too early.</summary>
sealed class TopHat : Thing
{
    const float Wide = 270, Aside = 620, Brim = 96, Hidden = -360, Looking = -70, Behind = -25;
    readonly Character rabbit;
    readonly PattyBurgerGame game;
    bool isOut;

    public TopHat(PattyBurgerGame game) : base(game, Aside, Behind, Layers.Friends)
    {
        this.game = game;
        var opening = new Crop(this, 0, Brim + 210, 420, 420);
        rabbit = new(opening, Faces.Rabbit, 0, Hidden, 205);
        _ = new Image(this, Pictures.TopHatBack, width: Wide, order: -1);
        _ = new Image(this, Pictures.TopHatFront, width: Wide, order: 1);
        _ = new Shadow(this) { Foot = (0, -112, 230) };
    }

    public Vector2 WayIn => ToScene(0, 110);

    /// <summary>Whoever knocks at this table sees her.</summary>
    public void Listen()
    {
        StandAside();
        Allow(Pressed().TakesBack(), PopUp);
    }

    /// <summary>At the back of the stage, from wherever the child sees that.</summary>
    public void StandAside()
    {
        var view = game.View;
        PutOn(game);
        (Position, Scale, Order) = (new(Aside, view.Back + view.Friend * (Behind - Tabletop.Back)), new(view.Friend), Layers.Friends);
    }

    /// <summary>Large, and before everybody.</summary>
    public void StandOn(Panel table, Vector2 place, float size)
    {
        PutOn(table);
        (Position, Scale, Order) = (place, new(size), 3);
    }

    /// <summary>Is it my turn? No. She goes down again.</summary>
    public async Task PopUp()
    {
        if (isOut) return;
        isOut = true;
        game.Play(Effects.Pop);
        Squash();
        await rabbit.MoveTo(0, Looking, 0.35f, ease: Ease.Back);
        rabbit.OpenMouth(0.5f);
        await After(0.7f);
        game.Pipkin.ShakeHead();
        await After(0.4f);
        game.Play(Effects.Squeak);
        await rabbit.MoveTo(0, Hidden, 0.3f, ease: Ease.In);
        isOut = false;
    }

    /// <summary>Now it is, and the hat has done its work.</summary>
    public async Task Release()
    {
        await Until(() => !isOut);
        isOut = true;
        game.Play(Effects.Victory);
        await rabbit.MoveTo(0, Looking, 0.35f, ease: Ease.Back);
        rabbit.Cheer(2);
        game.Celebration.Burst(rabbit.Place, 30);
    }
}
