namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Cream, an egg and baking powder ride on a Ferris wheel, and friends between them. Whichever the child touches comes down and tips over into the big cup.</summary>
sealed class SecondBatter : Panel
{
    static readonly Faces[] riders = [Faces.Pipkin, Faces.Frog, Faces.Panda];
    readonly Vessel cup;
    readonly BigWheel wheel;
    readonly Dictionary<Image, Portion> portions = [];
    readonly Image[] friends, mixers;
    readonly Content[] looks;

    public SecondBatter(FruitCakeGame game) : base(game)
    {
        wheel = new(this, 0, 130, seats: 6);
        cup = new(this, Teacup.Lilac, 0, -335, 360, order: 2);
        Teacup.AddHandle(cup);
        looks = Teacup.Mixed(cup, Palette.Cream);
        Load(1, Palette.Butter, Ingredient.Cream, 84, 72);
        Load(3, Palette.Sky, Ingredient.Egg, 80, 60);
        Load(5, Palette.Pink, Ingredient.BakingPowder, 92, 62);
        friends = [.. riders.Select((_, i) => wheel.Cup(2 * i, Palette.Coral))];
        mixers = [.. friends.Select(Bring)];
        game.Stored.Set(MixerGrid.Key, 0);

        void Load(int number, Palette colour, Ingredient kind, float width, float high)
        {
            var cup = wheel.Cup(number, colour);
            portions.Add(cup, new(cup, kind, this.cup, -10, high, width, order: -1));
        }

        static Image Bring(Image cup, int number)
        {
            var (mixer, face) = (MixerGrid.Mixers[number], riders[number]);
            _ = new Image(cup, face.Happy, -12, 82, 118, order: -1);
            return new(cup, mixer.Picture, 74, 84, 0.4f * mixer.Width, order: -2) { Turn = -25, Scale = Vector2.Zero };
        }
    }

    protected override async Task Steps()
    {
        Game.Pipkin.IsVisible = false;                               // he has taken a seat
        Stand(guest: 700);
        using (Allow(OneOf(friends).Pressed().TakesBack(), Somersault))
            await Each(portions.Keys, left => Any(OneOf(left).Pressed().Saying(Voices.PutItIn), OneOf(left).MeantBy(wheel),
                OneOf<Thing>([wheel, .. friends]).HeldFor(0.3f, () => left[0]).TakesBack()), TipOver, inTurn: true);
        foreach (var mixer in mixers) mixer.ScaleTo(1, 0.4f, ease: Ease.Back);
        await Mix(Array.IndexOf(friends, await Any(OneOf(friends).Pressed().Saying(Voices.ChooseOne), wheel.PressedFor(() => friends[0]).TakesBack())));
        await Next(cup);
    }

    async Task TipOver(Image cup)
    {
        await wheel.Brings(cup);
        portions[cup].NameAloud();
        await cup.TurnTo(150, 0.25f);
        portions[cup].PutOn(this);
        await portions[cup].Spill();
        cup.TurnTo(0);
        wheel.GoesOn();
    }

    void Somersault(Image cup)
    {
        Play(Effects.Whee);
        cup.Turn %= 360;
        cup.TurnTo(360, 0.8f);
    }

    /// <summary>Whoever was chosen throws down what it holds, and as long as the child mixes with that, the wheel whirls: whee!</summary>
    async Task Mix(int number)
    {
        await wheel.Brings(friends[number]);
        Somersault(friends[number]);
        wheel.GoesOn();
        await Teacup.Mix(this, number, mixers[number], cup, looks, isHeld => wheel.Run = isHeld ? -500 : null);
    }
}
