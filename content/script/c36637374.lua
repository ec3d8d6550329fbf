-- Scorchveil Invitation
local s = GetID()

local invite = aux.SearchesOrSummons(function(m) return m:IsMonster() and m:IsSetCard(0x164) end)

function s.operation(e, p)
  if Duel.Discard(Duel.Select(SELECT_DISCARD, p, nil, LOCATION_HAND, 0)) > 0 then invite.operation(e, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    count = 1, key = 1, possible = aux.AND(aux.Exists(nil, LOCATION_HAND), invite.possible), operation = s.operation,
  }, invite))
end
