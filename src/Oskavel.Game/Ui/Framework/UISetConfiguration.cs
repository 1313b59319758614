using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Unlocks;

namespace Oskavel.Game.Ui.Framework;

/// <summary>All templates of one skin of the interface.</summary>
public sealed class UISetConfiguration
{
    public required UISetTypes UISetType { get; init; }

    /// <summary>Gives the theme the skin's colours and shapes, before anything of the skin is built. Null keeps the theme as it is.</summary>
    public Action<Theme>? Restyle { get; init; }

    public required ITemplate<UIElementBase> StatusBarPrefab { get; init; }

    /// <summary>Screens that lie over others come later.</summary>
    public IReadOnlyList<ITemplate<UICanvas>> ScreensPrefabs { get; init; } = [];

    public IReadOnlyList<ITemplate<Popup>> PopupPrefabs { get; init; } = [];

    /// <summary>What the skin's game screen shows besides its own counters.</summary>
    public IReadOnlyList<HudPiece> HudPieces { get; init; } = [];

    /// <summary>One for each kind of unlock, for a result screen that presents them.</summary>
    public IReadOnlyList<ITemplate<BaseUnlockStateUI>> UnlockCards { get; init; } = [];

    public IReadOnlyList<WindowPrefabConfig> WindowPrefabConfigs { get; init; } = [];
}
