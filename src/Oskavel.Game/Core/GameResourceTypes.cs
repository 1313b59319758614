namespace Oskavel.Game.Core;

/// <summary>What the player owns across levels: currencies and boosters. The names are keys in the player's store.</summary>
public enum GameResourceTypes
{
    Soft = 0,
    HardCurrency = 1,
    SkipTicket = 2,
    ChameleonBooster = 3,
    EraserBooster = 4,
    HintBooster = 5,
    StashBooster = 6,
}
