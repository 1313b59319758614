using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Gallery.Window;

/// <summary>One of the forms in which the <see cref="GalleryWindow"/> shows what the player has collected.</summary>
public abstract class GalleryBase : UIElementBase
{
    /// <summary>The room that the wallet above and the menu's tabs below need.</summary>
    protected static readonly Insets Margins = new(20, 138, 20, 108);

    /// <summary>Whether it has a header of its own in place of the menu's.</summary>
    public virtual bool HasCustomHeader => false;

    protected bool IsActivated { get; private set; }

    /// <summary>Does nothing if it is already active.</summary>
    public void Activate()
    {
        if (IsActivated)
            return;

        IsActivated = true;
        OnActivate();
    }

    public void Deactivate()
    {
        if (!IsActivated)
            return;

        IsActivated = false;
        OnDeactivate();
    }

    protected abstract void OnActivate();

    protected abstract void OnDeactivate();

    protected override void OnDestroy()
    {
        Deactivate();
        base.OnDestroy();
    }
}
