-- Japeling Footlights
local s = GetID()

function s.isJapeling(m) return m:IsMonster() and m:IsSetCard(0x8D) end

function s.dazzle(e, p)
  local dazzled = e:GetTargets():First()
  if not dazzled then return end
  local moves = dazzled:GetMoveCount()
  aux.Forbid(1 - p, EFFECT_CANNOT_ACTIVATE, function(card) return card == dazzled and card:GetMoveCount() == moves end)
end

function s.wasPrank(e, p)
  local fighter = Duel.GetTurnPlayer() == p and Duel.GetAttacker() or Duel.GetAttackTarget()
  return e:GetEventPlayer() ~= p and fighter ~= nil and s.isJapeling(fighter)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    operation = function(_, p) aux.Search(p, s.isJapeling) end,
  })
  c:RegisterEffect(Effect.Ignition{desc = 1, count = 1, target = aux.Target(Card.IsFacedown, 0, LOCATION_SZONE), operation = s.dazzle})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_BATTLE_DAMAGE, condition = s.wasPrank,
    operation = function(_, p) Duel.Damage(1 - p, 200) end,
  })
end
