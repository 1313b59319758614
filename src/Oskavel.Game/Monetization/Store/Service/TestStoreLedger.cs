using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Monetization.Store.Service;

/// <summary>
/// What the test store has sold. It is stored in the player's preferences, so a confirmation is committed together with what the game
/// grants for it in the same frame. A process that is killed before that commit finds the purchase pending again.
/// </summary>
public sealed class TestStoreLedger
{
    public const string Key = "TestStoreLedger";

    /// <summary>How many payments were ever made.</summary>
    public int Payments { get; set; }

    /// <summary>Paid for, and not yet confirmed by the game.</summary>
    public List<PurchaseRecord> Pending { get; init; } = [];

    /// <summary>The ids of the confirmed products that are no consumables.</summary>
    public List<string> Owned { get; init; } = [];

    public static TestStoreLedger Load()
    {
        Preferences store = Runtime.Current.Preferences;
        TestStoreLedger? read = store.Has(Key) ? Json.ReadOrDefault<TestStoreLedger>(store.GetText(Key), Key) : null;
        return new TestStoreLedger
        {
            Payments = read?.Payments ?? 0,
            Pending = read?.Pending?.FindAll(static record => record?.ProductId != null) ?? [],
            Owned = read?.Owned?.FindAll(static id => id != null) ?? [],
        };
    }

    public void Save() => Runtime.Current.Preferences.SetText(Key, Json.Write(this));
}
