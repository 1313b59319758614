/*
 * Shows a cover reward by its count and by an icon that depends on the session's biome and the
 * effect's cover type.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Features.BoardEffects.Items;

/// <summary>Tiles of one cover, in the colours of the running level's biome.</summary>
public sealed class CoverTypeAddHexViewItem : CountedHexViewItem
{
    public required Image Icon { get; init; }

    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        // For another kind of effect, or without a session, the icon keeps the sprite it already
        // has.
        if (effect is not CoverTypeAddEffect tiles || Runtime.Current.World.Require<GameManager>().Session.Value is not { } session)
            return;

        string name = $"{session.Biome.Value}_{tiles.CoverType}";
        Icon.Sprite = Sprites.Get(Sprites.Exists($"covers/{tiles.CoverType}") ? name : "tile");
    }
}
