namespace Pipkin.Games.Snacks.Fries;

/// <summary>The sticks are swished in water until it foams, and two friends with them. Now who could want such water?</summary>
sealed class Rinsing(FriesGame game) : Panel<FriesGame>(game)
{
    static readonly Liquid soapy = Liquid.Thin(Palette.Sky);

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, FriesGame.Tub, -330, -185, 780);
        var water = new Portion(this, Ingredient.Water, bowl, 430, -210);
        var (suds, sticks) = (bowl.Fill(Palette.Sky), bowl.Heap(Mains.FrenchFriesRaw, 0.85f));
        var strainer = new Strainer(this, 430, -250, Palette.Sky);
        var strained = strainer.Colander.Heap(Mains.FrenchFriesRaw, 0.85f);
        var (noise, done) = (new Noise(bowl, Loops.Stir), 0f);
        ComeLater(bowl, water, strainer.Bowl);
        sticks.Stand();
        Stand(pipkin: 270, guest: 720);
        await Enter(bowl, water);
        await Portion.GoIn(water);
        sticks.Order = 40;                           // they stand out of the water
        var coming = strainer.Bowl.Enter();
        Play(Effects.Splash);
        var whirl = new Whirl(this, Game.Guest, Game.Pipkin);        // head first into the tub
        var bubbles = new Particles(whirl, Sprays.Suds with { Area = new(380, 380), Rate = 30, Width = (40, 110) }, order: 40);
        await whirl.HeldFor(4, filling: Swish, doing: isHeld => noise.IsOn = bubbles.Flows = whirl.IsStirred = isHeld, round: new(250, 250)).Saying(Voices.WashIt);
        await whirl.Spill(Game, 720, 175);
        Game.Guest.Cheer();
        Game.Pipkin.Wobble(12, 1);                   // and still everything turns
        await coming;
        await bowl.DroppedOn(strainer.Colander).Saying(Voices.PourItIn);
        Stand(pipkin: -480);                         // the tub would hide him
        await bowl.DrainInto(strainer, strained, Vegetables.PotatoChipRaw, soapy);
        bowl.Leave();
        var bath = Bathe(strainer.Bowl);
        await Next();
        await Hasten(bath);

        // What is in the bowl goes round, and foams.
        void Swish(float part)
        {
            bowl.Stir(1200 * (part - done));
            suds.Stand(part);
            whirl.ComeUp(part);
            if (done < 0.35f && part >= 0.35f) whirl.GrowTusks(Game.Guest);
            if (done < 0.65f && part >= 0.65f) whirl.GrowTusks(Game.Pipkin);
            done = part;
        }

        // The piglet could. And he doesn't drink it.
        async Task Bathe(Vessel water)
        {
            strainer.LiftOut();
            strainer.Colander.MoveTo(0, -215, scale: 1.6f);
            water.IsOnTop = true;
            await water.JumpTo(Game.Guest.Position + new Vector2(-230, 260), 100, 0.6f);
            water.TurnTo(-110, 0.3f);
            water.RunOut(1, 0.4f);
            await After(0.2f);
            Play(Effects.Splash);
            await Game.PigletsMud.Cover(water.Place, Pictures.Foam);
            Game.Guest.Cheer(3);
            await water.TurnTo(0, 0.3f);
            water.Leave();
        }
    }
}
