-- Coach with No Horses, Then Too Many
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsFusionRace(RACE_MACHINE) end, function(m) return m:IsFusionRace(RACE_ZOMBIE) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_STEP_BEGINS, any = true, range = LOCATION_MZONE, must = true, category = CATEGORY_DESTROY,
    condition = function() return aux.FoeOf(c) ~= nil and aux.FoeOf(c):IsFaceup() and not aux.FoeOf(c):IsAttribute(ATTRIBUTE_DARK) end,
    operation = function() Duel.Destroy(aux.FoeOf(c)) end,
  })
end
