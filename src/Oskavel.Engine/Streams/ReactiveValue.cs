namespace Oskavel.Engine.Streams;

/// <summary>
/// A value that tells its subscribers what it is: the current value when they subscribe, then every different one, inside
/// the call that sets it and in the order of subscription.
/// </summary>
/// <remarks>
/// <para>
/// A subscriber may set the value again. Everybody then hears the new value before the outer notification goes on, so later
/// subscribers hear the new value first and the old one after it. Code that keeps or combines states therefore reads
/// <see cref="Value"/>; only rules about passing through a state use what they are given.
/// </para>
/// <para>
/// An error of a subscriber cuts nobody off: it reaches whoever set the value, after everybody has heard it, and the
/// subscription lives on. An error at the first, current value reaches the caller of <c>Subscribe</c>, who then has no
/// subscription.
/// </para>
/// </remarks>
public sealed class ReactiveValue<T>(T value = default!, IEqualityComparer<T>? comparer = null)
    : ReadOnlyReactiveValue<T>(value, comparer), IDisposable
{
    public new T Value
    {
        get => base.Value;
        set
        {
            using (new Notification())
                Change(value);
        }
    }

    /// <summary>
    /// Completes the subscribers. The value can still be read, set and subscribed to; changes are told to nobody.
    /// </summary>
    public void Dispose()
    {
        using (new Notification())
            Complete();
    }
}
