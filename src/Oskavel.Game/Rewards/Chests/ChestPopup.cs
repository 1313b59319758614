using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>Shows what was in a chest.</summary>
public abstract class ChestPopup : PopupWithDataAndResult<ChestPopUpData, bool>;
