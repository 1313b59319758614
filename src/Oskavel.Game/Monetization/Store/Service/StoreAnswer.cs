using System.Diagnostics.CodeAnalysis;

namespace Oskavel.Game.Monetization.Store.Service;

/// <summary>What a store answers to a request: the value, or else the error.</summary>
public readonly record struct StoreAnswer<T>(T? Value, StoreError? Error)
    where T : class
{
    [MemberNotNullWhen(true, nameof(Value))]
    [MemberNotNullWhen(false, nameof(Error))]
    public bool IsSuccess => Error == null;

    public static implicit operator StoreAnswer<T>(T value) => new(value, null);

    public static implicit operator StoreAnswer<T>(StoreError error) => new(null, error);
}
