namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Cream, an egg and baking powder ride on a Ferris wheel, and friends between them. The child turns it, and whatever comes down tips over into the big cup.</summary>
sealed class SecondBatter(FruitCakeGame game) : Panel<FruitCakeGame>(game)
{
    static readonly Faces[] riders = [Faces.Pipkin, Faces.Frog, Faces.Panda];

    protected override async Task Steps()
    {
        var wheel = new BigWheel(this, 0, 130, seats: 6);
        var bowl = new Vessel(this, Teacup.Lilac, 0, -335, 360, order: 2);
        Teacup.AddHandle(bowl);
        var looks = Teacup.Mixed(bowl, Palette.Cream);
        Dictionary<Image, Portion> portions = [];
        Load(1, Palette.Butter, Ingredient.Cream, 84, 72);
        Load(3, Palette.Sky, Ingredient.Egg, 80, 60);
        Load(5, Palette.Pink, Ingredient.BakingPowder, 92, 62);
        Image[] friends = [.. riders.Select((_, i) => wheel.Cup(2 * i, Palette.Coral))], mixers = [.. friends.Select(Bring)];
        Game.Pipkin.IsVisible = false;                               // he has taken a seat
        Stand(guest: 700);
        using (Allow(OneOf(friends).Pressed().TakesBack(), Somersault))
        {
            var tipped = Task.CompletedTask;
            foreach (var cup in portions.Keys)
            {
                await wheel.RubbedOn(wheel, 400).Saying(Voices.TurnIt).ShownAtOnce();
                tipped = TipOver(cup, after: tipped);
            }
            await tipped;
        }
        foreach (var mixer in mixers) mixer.ScaleTo(1, 0.4f, ease: Ease.Back);
        var chosen = await Any(OneOf(friends).Pressed().Saying(Voices.ChooseOne), wheel.PressedFor(() => friends[0]).TakesBack());
        await wheel.Brings(chosen);
        Somersault(chosen);
        wheel.GoesOn();
        // Whoever was chosen throws down what it holds, and as long as the child mixes with that, the wheel whirls: whee!
        var number = Array.IndexOf(friends, chosen);
        await Teacup.Mix(this, number, mixers[number], bowl, looks, isHeld => wheel.Run = isHeld ? -500 : null);
        await Next(bowl);

        void Load(int number, Palette colour, Ingredient kind, float width, float high)
        {
            var cup = wheel.Cup(number, colour);
            portions.Add(cup, new(cup, kind, bowl, -10, high, width, order: -1));
        }

        async Task TipOver(Image cup, Task after)
        {
            await after;
            await wheel.Brings(cup);
            portions[cup].NameAloud();
            await cup.TurnTo(150, 0.25f);
            portions[cup].PutOn(this);
            await portions[cup].Spill();
            cup.TurnTo(0);
            wheel.GoesOn();
        }
    }

    static Image Bring(Image cup, int number)
    {
        var (mixer, face) = (MixerGrid.Mixers[number], riders[number]);
        _ = new Image(cup, face.Happy, -12, 82, 118, order: -1);
        return new(cup, mixer.Picture, 74, 84, 0.4f * mixer.Width, order: -2) { Turn = -25, Scale = Vector2.Zero };
    }

    void Somersault(Image cup)
    {
        Play(Effects.Whee);
        cup.Turn %= 360;
        cup.TurnTo(360, 0.8f);
    }
}
