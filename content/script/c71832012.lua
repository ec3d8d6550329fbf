-- Mist over the Marches
local s, id = GetID()

local search = aux.Searches(aux.AND(aux.IsVeilthorn, Card.IsMonster))

function s.isOwnAttack(_, p) return Duel.GetTurnPlayer() == p and Duel.GetAttacker() ~= nil and aux.IsVeilthorn(Duel.GetAttacker()) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    desc = 2, count = 1, key = 1, category = search.category,
    operation = function(e, p) if search.possible(e, p) and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then search.operation(e, p) end end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_ATTACK_DECLARED, any = true, desc = 1, count = 1, condition = s.isOwnAttack,
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
