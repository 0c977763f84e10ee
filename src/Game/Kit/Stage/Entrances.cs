namespace Pipkin.Kit;

/// <summary>How things come onto the table, and how they go when they have done their work. Each has its place from the start.</summary>
public static class Entrances
{
    const float Away = 2000, Above = 1100, OverHeads = 450;

    extension(Thing thing)
    {
        /// <summary>Comes to its place in the way of its game. What is there already stays as it is.</summary>
        public async Task Enter()
        {
            if (thing.IsVisible) await thing.Done();         // it may be about to leave
            if (thing.IsVisible) return;
            await (thing is Item or Vessel && thing.Scene is Game game ? game.Brings(thing) : thing.SlideIn());
        }

        /// <summary>Slides in from the nearer side.</summary>
        public async Task SlideIn(float seconds = 0.5f)
        {
            if (thing.Show() is not { } place) return;
            thing.Play(Effects.WhooshIn);
            thing.Position = place + Outward(thing.Parent!, place);
            await thing.MoveTo(place, seconds, ease: Ease.Back).Yields();
        }

        /// <summary>Drops from above and lands with a thud.</summary>
        public async Task DropIn()
        {
            if (thing.Show() is not { } place) return;
            thing.Position = place + new Vector2(0, Above);
            await thing.MoveTo(place, 0.4f, ease: Ease.Bounce).Yields();
            thing.Play(Effects.DropPlate);
            thing.Wobble();
        }

        /// <summary>Falls from above, and is soft.</summary>
        public async Task PlumpIn(Sound landing, float speed = 1)
        {
            if (thing.Show() is not { } place) return;
            thing.Position = place + new Vector2(0, Above);
            await thing.MoveTo(place, 0.4f, ease: Ease.In).Yields();
            thing.Play(landing, speed: speed);
            thing.Squash(0.2f);
        }

        /// <summary>Pops up in its place, also if it has just been laid there, and again before it has grown if the child changes its mind.</summary>
        public async Task PopUp()
        {
            const float seconds = 0.5f;
            var full = thing.FullScale;
            (thing.IsVisible, thing.Scale) = (true, Vector2.Zero);
            thing.Play(Effects.Pop);
            thing.ScaleTo(full, seconds, ease: Ease.Bounce);
            await After(seconds);
        }

        /// <summary>
        /// A wave, and off to the side that its place is nearer to, where it waits again. It leaves from where the child has brought it, once it
        /// has given all, and nobody has to wait for that.
        /// </summary>
        public void Leave() => Alongside(thing.GoAway());

        async Task GoAway()
        {
            await thing.Done();
            if (!thing.IsVisible) return;
            using var errand = new Errand(thing, thing);
            if (thing is Machine { IsOn: true } machine) await machine.TurnOff();
            var (parent, place) = thing.Home ?? (thing.Parent!, thing.Rest);
            var flies = thing.IsOnTop || thing.Parent != parent || thing.Position != place;
            thing.PutOn(parent);
            thing.IsOnTop = flies;
            var turn = thing.Turn;
            await thing.TurnTo(turn + 10, 0.1f);
            thing.Play(Effects.WhooshOut);
            thing.TurnTo(turn - 10, 0.3f);
            var away = place + Outward(parent, place);
            if (flies) await thing.JumpTo(away, OverHeads, 0.45f);
            else await thing.MoveTo(away, 0.35f, ease: Ease.In);
            (thing.IsVisible, thing.Position, thing.Turn, thing.Home, thing.IsOnTop) = (false, place, turn, null, false);
        }

        /// <summary>Who is quick calls what is still to come, or still in the air.</summary>
        public Moment Landed() => Until(() => thing is { IsVisible: true, IsJumping: false });

        /// <summary>Home again, once it has given all.</summary>
        internal async Task ReturnHome()
        {
            await thing.Done();
            using var errand = new Errand(thing, thing);
            await thing.GoHome();
        }

        /// <summary>Something else takes its place: it hops off to the nearer side, and is gone.</summary>
        public async Task HopOff()
        {
            var leap = new Thing(thing.Parent!, order: thing.Order);     // whatever still moves it goes on
            thing.PutOn(leap);
            thing.LetsPressesThrough = true;
            leap.FadeTo(0, 0.2f, delay: 0.3f);
            await leap.JumpTo(new(thing.Rest.X < 0 ? -260 : 260, -100), 150, 0.5f).AndGone();
        }

        /// <summary>Where it belongs, or nothing if it is there.</summary>
        internal Vector2? Show()
        {
            if (thing.IsVisible) return null;
            thing.IsVisible = true;
            return thing.Position;
        }
    }

    static Vector2 Outward(Thing parent, Vector2 place) => new(parent.ToScene(place).X < 0 ? -Away : Away, 0);
}
