-- Powder Monkey of the Quarry
local s = GetID()

function s.isMonster(m) return m:IsLocation(LOCATION_MZONE) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_DESTROY, target = aux.TargetPair(s.isMonster, s.isMonster, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
