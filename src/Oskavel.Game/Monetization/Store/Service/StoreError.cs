/*
 * Pairs the type of a refusal with its message; a StoreAnswer that holds one counts as failed.
 */
namespace Oskavel.Game.Monetization.Store.Service;

public sealed record StoreError(StoreErrorType Type, string Message);
