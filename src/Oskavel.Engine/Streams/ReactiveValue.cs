namespace Oskavel.Engine.Streams;

/// <summary>
/// A value that sends its subscribers the current value when they subscribe, then every different one, inside the call that
/// sets it and in the order of subscription.
/// </summary>
/// <remarks>
/// <para>
/// A subscriber may set the value again. All subscribers then receive the new value first, and those who haven't received the old
/// one by then never do. Only <see cref="ReadOnlyReactiveValue{T}.Pairwise"/> tells every change.
/// </para>
/// <para>
/// A subscriber's exception doesn't affect the others: it reaches the caller that set the value, after all have been notified,
/// and the subscription stays active. An exception at the first, current value reaches the caller of <c>Subscribe</c>, who then
/// has no subscription.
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
    /// Completes the subscribers. The value can still be read, set and subscribed to; changes are no longer published.
    /// </summary>
    public void Dispose()
    {
        using (new Notification())
            Complete();
    }
}
