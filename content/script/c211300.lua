-- Thornwick Orchard Dragon
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsFusionSetCard(0x1D4) and m:IsMonster() end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED_IN_BATTLE, must = true, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_DAMAGE,
    operation = function(_, p) if #aux.SummonTokens(p, 211021) > 0 then Duel.Damage(1 - p, 500) end end,
  })
end
