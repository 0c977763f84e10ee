namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>Milk, ice, sugar and fruit are blended, and the shake is poured, or rather waited for.</summary>
sealed class Blending : Panel
{
    static readonly Picture ice = new Collage("ice cubes in a row", new(110, 420),
        (Pantry.IceCube, 0, 156, 104), (Pantry.IceCube, 0, 52, 104), (Pantry.IceCube, 0, -52, 104), (Pantry.IceCube, 0, -156, 104));
    readonly MilkshakeGame Diner;
    readonly Blender Blender;
    readonly Portion Milk, Ice, Sugar;
    readonly Vessel Bowl;

    public Blending(MilkshakeGame game) : base(game)
    {
        Diner = game;
        Blender = new(this, -420, -65);
        Milk = new(this, Ingredient.Milk, Blender.Jug, 30, -220);
        Ice = new(this, Ingredient.Ice, Blender.Jug, 290, -230);
        Sugar = new(this, Ingredient.Sugar, Blender.Jug, 835, -230);
        Bowl = new(this, Ware.SmallBowlWhite, 565, -280, 300);
        ComeLater(Blender, Milk, Ice, Sugar, Bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -780);
        Bowl.Holds(Diner.Fruit.Pieces, 0.8f).Stand();
        await Blender.Enter();
        Alongside(Bowl.Enter());
        await Portion.OneByOne([Milk, Ice, Sugar], added =>
        {
            if (added == 2) Alongside(Diner.Floor.Slip(Game.Guest, ice, Blender.Jug.Place));
        });
        await Bowl.DroppedOn(Blender.Jug).Saying(Diner.Fruit.Name);
        await Bowl.TipOnto(Blender.Jug.Holds(Diner.Fruit.Pieces, 0.6f), Diner.Fruit.Pieces);
        Alongside(Bowl.Leave());
        await Blender.Closed();
        var blending = Blender.Blend(Blender.Jug.Holds(Diner.Fruit.Colour));
        Alongside(blending);
        await Until(() => Blender.IsOn);
        for (var lap = 0; lap < 2; lap++) Alongside(Diner.Floor.Slip(Game.Guest, ice, Blender.Lid.Place));
        await blending;
        Alongside(Blender.TurnOff());
        Cheer(Blender);
        await Diner.Floor.Calm;
        await Pour(Blender.Jug);
        await Next();
    }

    async Task Pour(Vessel jug)
    {
        jug.PutOn(this);
        Alongside(Blender.Leave());
        Alongside(Fetch(20, -340));
        await jug.JumpOnto(this, 550, -180);
        Stand(pipkin: -700, guest: -330);
        await jug.DroppedOn(Diner.Glass).Saying(Voices.PourItIn);
        await jug.PlopInto(Diner.Glass, Diner.Fruit.Colour, waiting: LeanOver);
        Game.Guest.Sleep();
        Game.Pipkin.Cheer(3);
        Alongside(jug.Leave());
        Alongside(Splash(Game.Pipkin));
        Alongside(Splash(Game.Guest));
    }

    /// <summary>Is it coming?</summary>
    void LeanOver()
    {
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest])
        {
            var side = MathF.Sign(Diner.Glass.Place.X - friend.Place.X);
            Alongside(friend.TurnTo(friend.Turn - 5 * side, 0.3f));
            Alongside(friend.SlideTo(friend.Rest.X + 22 * side, 0.3f));
        }
    }

    /// <summary>It was. It slides down slowly, as everything here does.</summary>
    async Task Splash(Character friend)
    {
        Alongside(friend.TurnTo(0, 0.3f, ease: Ease.Back));
        var splat = new Image(friend, Pictures.Splat.Recoloured(Palette.Pink, Diner.Fruit.Colour), 40, 70, 190, order: 3) { Scale = new(0.2f), LetsPressesThrough = true };
        Alongside(splat.ScaleTo(1, 0.2f, ease: Ease.Back));
        Alongside(splat.MoveTo(40, -60, 1.5f, delay: 0.2f, ease: Ease.In));
        Alongside(splat.FadeTo(0, delay: 1.7f));                // also when the curtain has fallen
        await After(1.9f);
        friend.Smile();
    }
}
