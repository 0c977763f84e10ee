namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Drops run down the dragon's forehead and hiss on the hot rim. Rain, he says, and Pipkin holds a leaf over his hat.</summary>
sealed class Rain(Panel table, Character dragon, Character cook, Vector2 rim) : Thing(table, order: 3)
{
    const int Enough = 3;
    Particles? steam;
    Image? leaf;
    int drops;

    /// <summary>More and more, as long as it is hot.</summary>
    public async Task Begin()
    {
        while (drops < Enough)
        {
            await After(0.4f);
            await Drip();
        }
    }

    public async Task Drip()
    {
        if (++drops == Enough) Alongside(Blame());
        var drop = new Image(this, Interface.WaterDrop, width: 44) { Position = ToLocal(dragon.ToScene(-70, 75)), LetsPressesThrough = true };
        await drop.JumpTo(rim, 60, 0.45f).AndGone();
        Play(Effects.Spray, speed: 1.4f);
        (steam ??= new(this, Sprays.Steam with { Width = (30, 90), Area = new(10, 4) }, rim.X, rim.Y)).Burst(4);
    }

    async Task Blame()
    {
        Alongside(dragon.PointAt(dragon.ToScene(60, 400)));
        cook.Glance(new(cook.Place.X, 500), 1.5f);
        leaf = new(cook, Vegetables.LettuceLeaf, -10, 225, 330, order: 1) { IsVisible = false, Scale = new(1, 0.7f), LetsPressesThrough = true };
        Alongside(leaf.PopUp());
        await cook.Left.Raise(-125, 170);
        await After(2.2f);
        End();
    }

    /// <summary>It is over, also for who leaves before that.</summary>
    public void End()
    {
        if (leaf is null or { IsGone: true }) return;
        leaf.Remove();
        cook.LayDownPaws();
    }
}
