namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Cream, an egg and baking powder ride in a swing boat, and friends between them. The child swings it, and what is loose flies out into the big cup below.</summary>
sealed class SecondBatter(FruitCakeGame game) : Panel<FruitCakeGame>(game)
{
    readonly Faces[] riders = [game.Pipkin.Faces, Faces.Frog, Faces.Panda];

    SwingBoat? boat;

    protected override async Task Steps()
    {
        boat = new SwingBoat(this, 0, 455);
        var bowl = new Vessel(this, Teacup.Lilac, 0, -330, 460, order: 2);
        Teacup.AddHandle(bowl);
        var looks = Teacup.Mixed(bowl, Palette.Cream);
        Image[] friends = [.. riders.Select((face, i) => boat.Seat(arm => new Image(arm, face.Happy, width: 190), 205 * (i - 1)))];
        Image[] mixers = [.. friends.Select(Hold)];
        Portion[] portions = [Load(Ingredient.Cream, -103, 120), Load(Ingredient.Egg, 103, 92), Load(Ingredient.BakingPowder, 262, 100)];
        Game.Pipkin.IsVisible = false;                               // he has taken a seat
        Stand(guest: 745);
        var flung = Task.CompletedTask;
        using (Allow(OneOf(friends).Pressed().TakesBack(), Cheer))
        {
            foreach (var portion in portions)
            {
                await boat.Body.RubbedOn(boat.Body, 400).Saying(portion.Kind.Name).ShownAtOnce();
                flung = Task.WhenAll(flung, Fling(portion));
            }
            await flung;
        }
        foreach (var mixer in mixers) mixer.ScaleTo(1, 0.4f, ease: Ease.Back);
        var chosen = await Any(OneOf(friends).Pressed().Saying(Voices.ChooseOne), boat.Body.PressedFor(() => friends[0]).TakesBack());
        Cheer(chosen);
        // Whoever was chosen throws down what it holds, and as long as the child mixes with that, the boat is wild: whee!
        var number = Array.IndexOf(friends, chosen);
        await Teacup.Mix(this, number, mixers[number], bowl, looks, isHeld => boat.IsWild = isHeld);
        await Next(bowl);

        Portion Load(Ingredient kind, float x, float width)
        {
            var portion = boat.Seat(arm => new Portion(arm, kind, bowl, 0, 0, width, order: 2), x);
            portion.HasShadow = false;
            return portion;
        }

        async Task Fling(Portion portion)
        {
            await boat.Peaks();
            Play(Effects.Whee);
            await portion.Plunge(160, 0.5f);
        }
    }

    // With such a neck nobody can look on and stand still.
    protected override void Advance(float seconds)
    {
        if (boat is not null && IsVisible) Game.Guest.Turn = 0.35f * boat.Lean;
    }

    protected internal override void TidyUp() => Game.Guest.Turn = 0;

    static Image Hold(Image friend, int number)
    {
        var mixer = MixerGrid.Mixers[number];
        return new(friend, mixer.Picture, 74, 60, 0.42f * mixer.Width, order: -1) { Turn = -25, Scale = Vector2.Zero };
    }

    void Cheer(Image friend)
    {
        Play(Effects.Whee);
        friend.Hop(70);
    }
}
