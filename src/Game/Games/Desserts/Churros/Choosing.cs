namespace Pipkin.Games.Desserts.Churros;

/// <summary>A ring, a stick, a heart or a horseshoe: what shall they look like? Four friends have them on: a moustache, tusks, a ring in a snout, and spectacles.</summary>
sealed class Choosing(ChurrosGame game) : Panel<ChurrosGame>(game)
{
    const float Wide = 464;
    // In the order of the shapes, each seen from the middle of the face.
    readonly (Faces Friend, float Size, float Turn, (float X, float Y)[] Places)[] models =
    [
        (game.Pipkin.Faces, 212, 180, [(0, -112)]), (Faces.Frog, 228, 0, [(0, -164)]), (Faces.Piglet, 182, 0, [(0, -44)]), (Faces.Cow, 192, 0, [(-92, 24), (92, 24)]),
    ];

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Image[] offered = [.. models.Select((model, i) => new Image(this, model.Friend.Waiting, 468 * (i - 1.5f), 62, Wide, order: -1))];
        var worn = offered.Zip(ChurroShape.All, models).ToDictionary(static one => one.First, one =>
            one.Third.Places.Select(place => new Image(one.First, one.Second.Golden, place.X, place.Y, one.Third.Size, order: 1) { Turn = one.Third.Turn }).ToArray());
        ComeLater(offered);
        Game.Pipkin.IsVisible = false;               // he is one of them
        await InARow(offered, 0.25f, friend =>
        {
            Game.Dancer.Clack();
            return friend.PopUp();
        });
        var chosen = await OneOf(offered).Pressed().Saying(Voices.ChooseOne);
        var number = Array.IndexOf(offered, chosen);
        Game.Shape = ChurroShape.All[number];
        Game.Stored.Mark(Game.Shape.Key, ChurroShape.All.Select(static shape => shape.Key));
        Play(Effects.Select);
        Game.Say(Game.Shape.Name);
        Cheer(chosen);
        chosen.Picture = models[number].Friend.Happy;
        foreach (var churro in worn[chosen]) churro.Punch(0.5f, 0.7f);
        foreach (var friend in offered.Where(friend => friend != chosen)) friend.FadeTo(0, 0.25f);
        await chosen.SlideTo(x: 0, 0.4f);
        for (var clack = 0; clack < 3; clack++)
        {
            Game.Dancer.Clack();
            await chosen.Hop(60, 0.22f);
        }
        Game.Pipkin.IsVisible = Game.Guest.IsVisible = true;
    }
}
