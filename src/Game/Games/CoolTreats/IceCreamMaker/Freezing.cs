namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The cold room freezes the mixture and, in spite of all fur coats, the fox's tail, until somebody rubs that warm.</summary>
sealed class Freezing(IceCreamMakerGame game, Stirring stirring) : Panel<IceCreamMakerGame>(game)
{
    static readonly Equipment<Palette> lights = new("IceCream", "Freezer", Palette.Sky, Palette.Pink, Palette.Teal);

    protected override async Task Steps()
    {
        var bowl = stirring.Bowl;
        var ice = bowl.Fill(Vessels.BowlFillIce.Recoloured(Palette.Cream, Game.Flavour.Colour));
        var room = new ColdRoom(this, Passing(new Image(Game, Pictures.ColdRoom, width: 1920, order: Layers.Friends) { IsFixed = true })) { Stops = _ => Game.Tail.RubbedWarm() };
        room.Meanwhile = Freeze;
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest])
        {
            Passing(new Image(friend, Pictures.FurHood, 0, 42, 392, order: -2) { LetsPressesThrough = true });
            Passing(new Image(friend, Pictures.FurCoat, 0, -158, 344, order: 1) { LetsPressesThrough = true });
        }
        bowl.PutOn(this, 300, -250);
        Stand(pipkin: 90, guest: 620);
        await After(0.4f);                           // it is so cold that one has to look round first
        await using (await lights.TryOn(room.Lamp, room.Lamp.Pressed(), room.Shine)) await room.Door.Pressed().Saying(Voices.OpenIt);
        await room.Open();
        Alongside(Task.WhenAll(Game.Pipkin.Wave(), Game.Guest.Wave()));
        await bowl.DroppedOn(room.Block).Saying(Voices.PutItIn);
        await bowl.JumpOnto(this, -480, -175);
        await room.TurnedOn();
        Game.Freeze(true);
        await room.Work();
        await room.TurnedOff();
        await Next(bowl);

        async Task Freeze()
        {
            ice.Stand(0.01f);
            ice.FadeTo(1, Machine.Seconds);
            Game.Pipkin.Shake(6, Machine.Seconds);
            await Game.Tail.FluffUp(Machine.Seconds);
            await Until(() => !room.IsOn);
            Game.Freeze(false);
            await Game.Tail.Thaw();
        }
    }
}
