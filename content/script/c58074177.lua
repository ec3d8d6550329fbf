-- Emberjaw, Dragon of the Burnt Page
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsRace(RACE_DRAGON) end, 2)
  c:EnableReviveLimit()
  aux.AddJawBite(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED, desc = 1, condition = function() return c:IsPreviousLocation(LOCATION_MZONE) end,
    possible = aux.HasFreeScale, operation = function(e) if e:IsRelated(c) then Duel.PlaceScale(c) end end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_STEP_BEGINS, any = true, range = LOCATION_PZONE, desc = 2, count = 1, category = CATEGORY_DESTROY,
    condition = function(_, p) return Duel.GetTurnPlayer() == p and Duel.GetAttackTarget() ~= nil end,
    operation = function() Duel.Destroy(Duel.GetAttackTarget()) end,
  })
end
