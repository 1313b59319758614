using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Framework;

/// <summary>A short text that stands over a point of the board for a moment.</summary>
public abstract class UITextItemBase : PoolableObject;
