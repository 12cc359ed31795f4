/*
 * Checks two ways of reusing objects: a PoolingSystem that keeps named groups, and a Poolable
 * template that lends copies of itself. Both tests depend on frames passing, since returning and
 * destroying take effect a frame later.
 */
using QK.PoolingSystem;
using Tolvik.Engine;
using Tolvik.Stage;
using PoolingSystem = Tolvik.Game.Core.PoolingSystem;

namespace Tolvik.Game.Tests.Core;

public class PoolingTests
{
    private sealed class Block : Poolable;

    [Fact]
    public void A_copy_given_back_early_is_not_taken_from_its_next_user()
    {
        using var stage = new PlayStage().Open("Test.Quiet");
        var template = new SceneObject("cell");
        template.Add<Tolvik.Game.Core.PoolObject_WaitToDestroy>().delay = 2;
        template.Hide();
        var pool = new SceneObject("pool").Add<PoolingSystem>();
        pool.Create("cells", template, 1, null);
        // The name is taken already, so registering it again is refused.
        Assert.False(pool.Register("cells", template, null));
        Assert.Null(pool.Spawn("nobody"));

        var first = pool.Spawn("cells")!;
        stage.Seconds(1);
        pool.Destroy(first);
        // Giving back the same copy twice must not put it in the group twice.
        pool.Destroy(first);
        // The first copy is not free until a frame has passed, so the group grows to two.
        Assert.NotSame(first, pool.Spawn("cells"));
        stage.Frames(1);
        Assert.Equal((1, 2), (pool.GetGroupRemainingAmount("cells"), pool.GetGroupTotalAmount("cells")));
        Assert.Same(first, pool.Spawn("cells"));
        // The timer from the first use would have ended after one second of this. The new use has
        // its own two seconds, which end during the next wait.
        stage.Seconds(1.5f);
        Assert.True(first.Active);
        stage.Seconds(1);
        Assert.False(first.Active);
        Assert.Equal(2, pool.GetGroupRemainingAmount("cells"));
    }

    [Fact]
    public void A_template_lends_out_copies_of_itself()
    {
        using var stage = new PlayStage().Open("Test.Quiet");
        var template = new SceneObject("block").Add<Block>();
        var (a, b) = (template.GetPoolableInstance<Block>(), template.GetPoolableInstance<Block>());
        Assert.Equal(("block 1", "block 2", "block Pool"), (a.Name, b.Name, a.Object.Parent!.Name));
        a.ReturnToPool();
        b.ReturnToPool();
        // The copy returned last is lent first.
        Assert.Same(b, template.GetPoolableInstance<Block>());
        template.ClearPool();
        stage.Frames(1);
        Assert.False(a.Exists());
        // After clearing, the numbering starts at 1 again.
        Assert.Equal("block 1", template.GetPoolableInstance<Block>(stage.Find("runner")).Name);
        // The template is not a copy from a pool, so returning it destroys it.
        template.ReturnToPool();
        stage.Frames(1);
        Assert.False(template.Exists());
    }
}
