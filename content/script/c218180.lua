-- Wrong Turning at the Mill
local s = GetID()

function s.filter(m) return m:IsFaceup() and not m:IsType(TYPE_LINK) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    damageStep = true, possible = aux.Exists(s.filter, LOCATION_MZONE),
    operation = function(_, p)
      local lost = Duel.Select(SELECT_POSITION, p, s.filter, LOCATION_MZONE, 0)
      if Duel.ChangePosition(lost) > 0 then aux.Change(lost, EFFECT_ADD_ATTACK, 500) end
    end,
  })
end
