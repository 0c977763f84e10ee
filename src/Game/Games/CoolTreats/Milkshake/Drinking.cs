namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>Straw, cream, cherry, and a cat who has earned it.</summary>
sealed class Drinking(MilkshakeGame game) : Panel<MilkshakeGame>(game)
{
    const float Patience = 8;
    readonly Dictionary<Image, (Arm Arm, Thing Parent, Vector2 Place, float Turn)> held = [];       // what isn't on the glass yet

    protected override async Task Steps()
    {
        Serve(0, -340);
        Stand(pipkin: -480, guest: 480);
        (Game.Slice.Picture, Game.Slice.Width) = (Game.Fruit.Slice, Game.Fruit.Slice.WidthIn(165));
        HoldUp(Game.Straw, Game.Pipkin.Left);
        HoldUp(Game.Cream, Game.Pipkin.Right);
        HoldUp(Game.Cherry, Game.Guest.Left);
        HoldUp(Game.Slice, Game.Guest.Right);
        Allow(OneOf(held.Keys).Pressed().TakesBack(), finery => Alongside(Let(finery)));
        Alongside(LetAll(Patience));
        await After(0.4f);
        Game.Guest.Likes = thing => thing == Game.Glass;
        await Game.Glass.DroppedOn(Game.Guest).Saying(Voices.DrinkIt);
        Alongside(LetAll());
        Game.Cream.FadeTo(0, 0.3f, delay: 1.6f);                     // the last gulp
        Alongside(DrinkAlong());
        await Game.Guest.Drink(Game.Glass, Game.Straw);
        await Next();
        Dish.IsVisible = false;                      // until the party, where it is as it was
        Game.SetGlass();
        Game.Glass.Inside.Children.OfType<Content>().Last().Stand();
    }

    /// <summary>Somebody has it ready, until the child touches it.</summary>
    void HoldUp(Image finery, Arm arm)
    {
        (finery.IsVisible, held[finery]) = (true, (arm, finery.Parent!, finery.Position, finery.Turn));
        finery.PutOn(arm.Paw, 0, 75);
        finery.Scale = new(0.75f);
        Alongside(arm.Raise(arm == Game.Pipkin.Left || arm == Game.Guest.Left ? -190 : 190, 60));
    }

    /// <summary>Plop, onto the glass, wherever that is.</summary>
    async Task Let(Image finery)
    {
        if (!held.Remove(finery, out var home)) return;
        if (finery == Game.Cherry) Alongside(Let(Game.Cream));       // it lies on that
        finery.PutOn(home.Parent);
        Alongside(home.Arm.DrawBack());
        finery.ScaleTo(1, 0.35f);
        await finery.JumpTo(home.Place, 120, 0.35f, turn: home.Turn);
        Play(Effects.ButterPlop);
        Game.Glass.Squash(0.08f, 0.3f);
    }

    /// <summary>What nobody touches follows by itself.</summary>
    async Task LetAll(float patience = 0)
    {
        await After(patience);
        foreach (var finery in held.Keys.ToArray()) Alongside(Let(finery));
    }

    /// <summary>The cook has a straw that is long enough.</summary>
    async Task DrinkAlong()
    {
        await After(0.35f);                          // the glass is at her mouth by then
        var straw = new LongStraw(Game.Glass, Game.Pipkin);
        await straw.Reach();
        await Game.Pipkin.Gulp(2);
        await straw.DrawBack();
    }
}
