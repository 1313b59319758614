using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>Receives the gems that treasures, super tiles and combos pay during a level.</summary>
public sealed class LevelGemsCounter() : LevelWalletCounter(GameResourceTypes.HardCurrency, MovingPointTypes.Hard, "gem", "Gems of the wallet");
