using Oskavel.Engine.Scenes;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>A block of a view whose authored look a layout can change. Each record changes only what it sets.</summary>
public abstract class CustomizableComponent : Component
{
    public void Apply(RCRiiBlockConfigDTO? config)
    {
        if (config == null)
            return;

        ApplyCommon(config);
        ApplyInternal(config);
    }

    public void ApplyCommon(RCRiiBlockConfigDTO config) =>
        RiiCustomizationUtils.ApplyFrame(this, config.is_enabled, config.transform, config.background);

    /// <summary>Applies the member of the record that concerns this kind of block.</summary>
    protected abstract void ApplyInternal(RCRiiBlockConfigDTO config);
}
