namespace Pipkin.Kit;

/// <summary>Where something belongs is drawn in a basket, a drawer or on a dough, and the hint hand leads there.</summary>
public static class Fitting
{
    extension<T>(Choice<T> things) where T : Thing
    {
        /// <summary>Whoever lets go anywhere over the whole has meant the place, too.</summary>
        public Invitation<T> FitsInto(Thing whole, params Thing[] places) => Any(things.DroppedOn(places), things.DroppedOn(whole).TakesBack());
    }
}
