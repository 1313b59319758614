/*
 * Styles a view in a fixed order: the content root and its background, the column, then the named
 * rows with their blocks. After that the reward and the callback go to the blocks, and the layout
 * is computed again. BuildOrBind picks between this whole path and BindDefaults alone, which
 * applies no styling. Rows and blocks are found by the text that GetElementPath makes, so an id in
 * the record must match it exactly. Between calls the builder keeps only the click area's
 * subscription.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;
using R3;
using static Oskavel.Game.PublisherSdk.RewardPopup.Customizable.RiiCustomizationUtils;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>
/// Lays one view out from the publisher's record and binds the reward into it. A view is a column of rows, and a row holds
/// blocks (<see cref="CustomizableComponent"/>). The record creates nothing; what it names that doesn't exist is skipped.
/// </summary>
public sealed class RiiDynamicLayoutBuilder : Component
{
    // In the order of Align.
    private static readonly string[] AlignmentNames =
        ["UpperLeft", "UpperCenter", "UpperRight", "MiddleLeft", "MiddleCenter", "MiddleRight", "LowerLeft", "LowerCenter", "LowerRight"];

    private IDisposable? _clickAreaListener;

    public Button? ClickArea { get; init; }

    /// <summary>The parent of the rows.</summary>
    public UiNode? ContentRoot { get; init; }

    public Image? ContentBackground { get; init; }

    /// <summary>"Name[index]" of each object on the way down from the root, joined by "/"; null when the target is not below it.</summary>
    public static string? GetElementPath(SceneObject? target, SceneObject? root)
    {
        if (root == null)
            return null;

        // The walk goes upwards from the target, and the stack turns it round: an Icon at index 2
        // in a Row at index 0 gives "Row[0]/Icon[2]".
        var parts = new Stack<string>();
        for (; target != null && target != root; target = target.Parent)
            parts.Push($"{target.Name}[{target.SiblingIndex}]");
        // A null target here means that the walk ran past the topmost object without meeting the
        // root.
        return target == null ? null : string.Join('/', parts);
    }

    public static bool TryParseAlignment(string? value, out Align alignment)
    {
        // A null value equals no name, so it ends as -1 like an unknown one. "upperright" is found
        // at 2, which is cast straight to Align; that is why the names must keep the enum's order.
        int index = Array.FindIndex(AlignmentNames, name => name.Equals(value, StringComparison.OrdinalIgnoreCase));
        alignment = index < 0 ? Align.Center : (Align)index;
        return index >= 0;
    }

    /// <summary>
    /// The type pattern groups before the "and", so a part of either type counts only while it is
    /// enabled.
    /// </summary>
    public static bool HasEnabledLayoutComponents(UiNode? root) =>
        root != null && root.GetAllInChildren<Component>(includeInactive: true).Exists(static part => part is LayoutGroup or ContentFitter && part.Enabled);

    public static void RebuildLayout(UiNode? root) => root?.LayOut();

    /// <summary>Replaces the earlier callback.</summary>
    public void SetClickAreaCallback(Action? callback)
    {
        // The old subscription ends first, so that one click never runs two callbacks. A null
        // callback just removes the old one.
        _clickAreaListener?.Dispose();
        _clickAreaListener = callback == null ? null : ClickArea?.Clicked.Subscribe(_ => callback());
    }

    /// <summary>Lays the view out if the record has rows; otherwise only binds into the authored look.</summary>
    public void BuildOrBind(RCRiiUiCustomizationDTO? customization, RCRiiRewardItemDTO? reward, Action<AdButtonAction, AdType>? buttonCallback)
    {
        // A null customization compares as false here and so takes the binding path.
        if (customization?.GetRows().Count > 0)
            Build(customization, reward, buttonCallback);
        else
            BindDefaults(reward, buttonCallback);
    }

    public void Build(RCRiiUiCustomizationDTO? customization, QNRiiRewardType rewardType, Action<AdButtonAction, AdType>? buttonCallback) =>
        Build(customization, new RCRiiRewardItemDTO { type = (int)rewardType }, buttonCallback);

    public void Build(RCRiiUiCustomizationDTO? customization, RCRiiRewardItemDTO? reward, Action<AdButtonAction, AdType>? buttonCallback)
    {
        // Returns before binding as well, so the blocks get neither reward nor callback from this
        // call.
        if (customization == null || ContentRoot == null)
            return;

        ApplyTransform(ContentRoot, customization.transform);
        if (ContentBackground != null && customization.background is { } background)
        {
            ContentBackground.Color = background.color ?? ContentBackground.Color;
            ApplyImage(this, ContentBackground, background.image, assignNullSprite: false);
        }

        // The column takes the vertical spacing and each row the horizontal one.
        if (ContentRoot.Get<ColumnLayout>() is { } column)
            ApplyLine(column, customization.layout_enabled, customization.spacing?.vertical, customization.align);
        foreach (RCRiiRowConfigDTO config in customization.GetRows())
        {
            if (FindChild(ContentRoot, config.id) is not UiNode row)
                continue;
            ApplyRow(row, config);
            ApplyBlocks(row, config.blocks ?? [], customization.common);
        }

        // Binding comes before the rebuild, so that the layout is computed with whatever the
        // reward changed in the blocks.
        BindDefaults(reward, buttonCallback);
        if (HasEnabledLayoutComponents(ContentRoot))
            RebuildLayout(ContentRoot);
    }

    public void BindDefaults(QNRiiRewardType rewardType, Action<AdButtonAction, AdType>? buttonCallback) =>
        BindDefaults(new RCRiiRewardItemDTO { type = (int)rewardType }, buttonCallback);

    /// <summary>Hands the reward and the callback to every block, hidden ones too. Throws without a content root.</summary>
    public void BindDefaults(RCRiiRewardItemDTO? reward, Action<AdButtonAction, AdType>? buttonCallback)
    {
        UiNode root = ContentRoot ?? throw new InvalidOperationException($"'{Object.Name}' has no content root.");
        foreach (CustomizableComponent block in root.GetAllInChildren<CustomizableComponent>(includeInactive: true))
        {
            // A block of another type is passed over. Without a reward an icon still gets a type,
            // Empty, so it doesn't keep the one from an earlier offer.
            switch (block)
            {
                case CustomizableAdButton button:
                    button.SetCallback(buttonCallback);
                    button.SetReward(reward);
                    break;
                case CustomizableRewardIcon icon:
                    icon.SetRewardType(reward?.RewardType ?? QNRiiRewardType.Empty);
                    break;
                case CustomizableRewardText text:
                    text.SetReward(reward);
                    break;
            }
        }
    }

    /// <summary>
    /// The reverse of TryParseAlignment; a value outside the nine names throws.
    /// </summary>
    internal static string NameOf(Align alignment) => AlignmentNames[(int)alignment];

    /// <summary>
    /// Looks at direct children only, so the path has a single part. It is never null for them,
    /// hence a null id finds nothing. The comparison is case-sensitive, and the index is the
    /// child's place at the time of the call.
    /// </summary>
    private static SceneObject? FindChild(SceneObject parent, string? id) =>
        parent.Children.FirstOrDefault(child => GetElementPath(child, parent) == id);

    /// <summary>
    /// Null settings and an unknown alignment name keep the present values; the Center that a
    /// failed parse hands out is not used.
    /// </summary>
    private static void ApplyLine(LineLayout line, bool? isEnabled, float? spacing, string align)
    {
        line.Enabled = isEnabled ?? line.Enabled;
        line.Spacing = spacing ?? line.Spacing;
        if (TryParseAlignment(align, out Align alignment))
            line.Align = alignment;
    }

    private static void ApplyRow(UiNode row, RCRiiRowConfigDTO config)
    {
        ApplyEnabled(row, config.is_enabled);
        if (row.Get<RowLayout>() is { } line)
        {
            ApplyLine(line, config.layout_enabled, config.spacing?.horizontal, config.align);
            line.Padding = config.padding?.ToRectOffset(line.Padding) ?? line.Padding;
            line.ControlsWidth = config.child_control_width ?? line.ControlsWidth;
            line.ControlsHeight = config.child_control_height ?? line.ControlsHeight;
        }

        // The height goes through a layout item, which is added to the row only when the record
        // gives a height.
        if (config.height is { } height)
            row.GetOrAdd<LayoutItem>().PreferredHeight = height;
        ApplyTransform(row, config.transform);
        // This position is the place among the siblings, unlike the one in the transform, which is
        // a coordinate.
        if (config.position is { } position)
            row.SiblingIndex = position;
    }

    private static void ApplyBlocks(UiNode row, List<RCRiiBlockConfigDTO> blocks, RCRiiBlockConfigDTO? common)
    {
        // Placing in ascending order keeps a later move from pushing aside a block already put at
        // a lower index. Positions 2, null and 0 are handled as 0, 2, null.
        foreach (RCRiiBlockConfigDTO config in blocks.OrderBy(static block => block.position ?? int.MaxValue))
        {
            // Inactive blocks are searched too, so that the record can style a hidden block or
            // switch it on.
            if (FindChild(row, config.id)?.GetInChildren<CustomizableComponent>(includeInactive: true) is not { } block)
                continue;

            if (config.position is { } position)
                block.Object.SiblingIndex = position;
            // The shared settings go first, so that the block's own win where both set the same
            // value.
            block.Apply(common);
            block.Apply(config);
        }
    }
}
