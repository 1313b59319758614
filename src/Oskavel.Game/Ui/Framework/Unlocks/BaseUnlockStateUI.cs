using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Ui.Framework.Unlocks;

/// <summary>A card of the result screen that presents one kind of unlock. A feature lists its own in <c>Feature.UnlockCards</c>.</summary>
public abstract class BaseUnlockStateUI : UIElementBase
{
    public abstract bool IsSupportedType(BaseUnlock unlock);

    /// <summary>Throws <see cref="InvalidCastException"/> for an unlock that is not supported.</summary>
    public abstract void Setup(BaseUnlock unlock);

    /// <summary>Returns the tween that takes the card away before the next one comes, or null.</summary>
    public virtual Tween? Hide() => null;
}

/// <summary>A picture over a name.</summary>
public abstract class BaseUnlockStateUI<T> : BaseUnlockStateUI
    where T : BaseUnlock
{
    private const float NameHeight = 56;

    private float _descriptionHeight;

    protected Label NameText { get; private set; } = null!;

    public sealed override bool IsSupportedType(BaseUnlock unlock) => unlock is T;

    public sealed override void Setup(BaseUnlock unlock) => SetupImpl((T)unlock);

    protected abstract void SetupImpl(T unlock);

    /// <summary>Lays out what stands above the name, in about 440 by 280.</summary>
    protected abstract void BuildPicture(UiNode place);

    /// <summary>Adds a text below the name, which moves up into the picture's place. Call it from <see cref="BuildPicture"/>.</summary>
    protected Label AddDescription(UiNode place, float height)
    {
        _descriptionHeight = height;
        Label description = place.AddText("", Theme.Current.Body with { Size = 22 });
        description.FitsRoom = true;
        description.Node.AlongBottom(height, above: -NameHeight);
        return description;
    }

    protected sealed override void Build(UiNode root)
    {
        BuildPicture(root.Fill().AddChild("Picture").Fill(new Insets(0) with { Bottom = NameHeight }));
        NameText = root.AddText("", Theme.Current.Title);
        NameText.Node.AlongBottom(NameHeight, above: _descriptionHeight);
        (NameText.FitsRoom, NameText.Wraps) = (true, false);
    }
}
