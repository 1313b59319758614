using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Framework;

/// <summary>The interface as a whole.</summary>
public sealed class UIManager : ManagerBase<UIManagerConfig>;
