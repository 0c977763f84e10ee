namespace Pipkin.Kit;

/// <summary>How things come onto the table, and how they go when they have done their work. Each has its place from the start.</summary>
public static class Entrances
{
    const float Away = 2000, Above = 1100;

    extension(Thing thing)
    {
        /// <summary>Slides in from the nearer side. What is there already stays as it is.</summary>
        public async Task Enter(float seconds = 0.5f)
        {
            if (thing.Show() is not { } place) return;
            thing.Scene.Speaker.Play(Effects.WhooshIn);
            thing.Position = place + new Vector2(thing.Outward, 0);
            await thing.MoveTo(place, seconds, ease: Ease.Back);
        }

        /// <summary>Drops from above and lands with a thud.</summary>
        public async Task DropIn()
        {
            if (thing.Show() is not { } place) return;
            thing.Position = place + new Vector2(0, Above);
            await thing.MoveTo(place, 0.4f, ease: Ease.Bounce);
            thing.Scene.Speaker.Play(Effects.DropPlate);
            Alongside(thing.Wobble());
        }

        /// <summary>Pops up in its place.</summary>
        public async Task PopUp()
        {
            if (thing.Show() is null) return;
            var full = thing.Scale;
            thing.Scale = Vector2.Zero;
            thing.Scene.Speaker.Play(Effects.Pop);
            await thing.ScaleTo(full, 0.5f, ease: Ease.Bounce);
        }

        /// <summary>Back to its place, a wave, and off to the nearer side, where it waits again.</summary>
        public async Task Leave()
        {
            if (!thing.IsVisible) return;
            if (thing is Machine { IsOn: true } machine) await machine.TurnOff();
            if (thing.Home is not null) await thing.GoHome();
            var (place, turn, outward) = (thing.Rest, thing.Turn, thing.Outward);
            await thing.TurnTo(turn + 10, 0.15f);
            thing.Scene.Speaker.Play(Effects.WhooshOut);
            Alongside(thing.TurnTo(turn - 10, 0.3f));
            await thing.MoveTo(place + new Vector2(outward, 0), 0.35f, ease: Ease.In);
            (thing.IsVisible, thing.Position, thing.Turn) = (false, place, turn);
        }

        float Outward => thing.Parent!.ToScene(thing.Rest).X < 0 ? -Away : Away;

        /// <summary>Where it belongs, or nothing if it is there.</summary>
        Vector2? Show()
        {
            if (thing.IsVisible) return null;
            thing.IsVisible = true;
            return thing.Position;
        }
    }
}
